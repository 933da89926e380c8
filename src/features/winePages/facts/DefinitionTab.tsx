import { useIntl } from 'react-intl';
import { View, type ViewProps } from 'react-native';

import type { Wine } from '@/api/records/wine';
import { Button } from '@/design-system/buttons/Button';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useOnPressReport } from '@/navigation/opening/useOnPressReport';
import { defineMessages } from '@/utils/defineMessages';

import { CommunityHoldingsSection } from './CommunityHoldingsSection';
import { WineDetailsSection } from './WineDetailsSection';

const messages = defineMessages({ report: { defaultMessage: 'Report Issue', id: '/izx8/9P' } });

type DefinitionTabProps = Pick<ViewProps, 'onLayout'> & { wine?: Wine };

export function DefinitionTab({ wine, onLayout }: DefinitionTabProps) {
  const styles = getStyles(useCustomTheme());
  const { formatMessage } = useIntl();
  const { onPressReport } = useOnPressReport({
    reportInformation: { type: 'wine', iWine: wine?.iWine, reason: 'Other reason' },
  });
  return (
    <View onLayout={onLayout} testID="about-tab-content">
      <CommunityHoldingsSection wine={wine} />
      <WineDetailsSection wine={wine} />
      <Button
        icon="Flag"
        label={formatMessage(messages.report)}
        mode="text"
        onPress={() => onPressReport()}
        style={styles.report}
      />
    </View>
  );
}

const getStyles = themed(({ spacing }) => ({ report: { alignSelf: 'center', margin: spacing.large } }));
