import { memo } from 'react';
import { useIntl } from 'react-intl';

import { ROUTES } from '@/constants/routes';
import { Button } from '@/design-system/buttons/Button';
import { Card } from '@/design-system/cards/Card';
import { CardTitle } from '@/design-system/cards/CardTitle';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useOpenRoute } from '@/navigation/opening/openRoute';

import { invitation } from './invitation';
import { useWineIdOfRoute } from './useWineIdOfRoute';

export const LeaveAReviewCard = memo(function LeaveAReviewCard() {
  const styles = getStyles(useCustomTheme());
  const { formatMessage } = useIntl();
  const openRoute = useOpenRoute();
  const wineId = useWineIdOfRoute();
  return (
    <Card>
      <CardTitle title={formatMessage(invitation.title)} />
      <Text style={styles.prompt}>{formatMessage(invitation.prompt)}</Text>
      <Button
        icon="CaretRightBold"
        iconPosition="right"
        label={formatMessage(invitation.add)}
        onPress={() => openRoute(ROUTES.ADD_TASTING_NOTE, { wineId: String(wineId) })}
      />
    </Card>
  );
});

const getStyles = themed(({ spacing }) => ({ prompt: { marginBottom: spacing.large } }));
