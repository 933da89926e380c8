import { useIntl } from 'react-intl';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { ROUTES } from '@/constants/routes';
import { testAddReviewButton } from '@/constants/testIds';
import { Button } from '@/design-system/buttons/Button';
import { HeroCard } from '@/design-system/callouts/HeroCard';
import { Spacing } from '@/design-system/theme/spacing';
import { useOpenRoute } from '@/navigation/opening/openRoute';

import { invitation } from '../invitation';
import { useWineIdOfRoute } from '../useWineIdOfRoute';

export default function LeaveAReviewCard() {
  const { formatMessage } = useIntl();
  const { bottom } = useSafeAreaInsets();
  const openRoute = useOpenRoute();
  const wineId = useWineIdOfRoute();
  return (
    <View style={{ marginBottom: Spacing.large + bottom, marginTop: Spacing.large, paddingHorizontal: Spacing.large }}>
      <HeroCard
        buttons={
          <Button
            fullwidth
            icon="CaretRight"
            iconPosition="right"
            label={formatMessage(invitation.add)}
            onPress={() => openRoute(ROUTES.ADD_TASTING_NOTE, { wineId: String(wineId) })}
            testID={testAddReviewButton}
          />
        }
        isResponsive={false}
        message={formatMessage(invitation.prompt)}
        title={formatMessage(invitation.title)}
      />
    </View>
  );
}
