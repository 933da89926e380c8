import { useIntl } from 'react-intl';

import { ROUTES } from '@/constants/routes';
import { EmptyScreenButton } from '@/design-system/callouts/EmptyScreenButton';
import { FailedLoad } from '@/design-system/callouts/FailedLoad';
import { HeroMessage } from '@/design-system/dialogs/HeroMessage';
import { QuorvelIcon } from '@/design-system/icons/QuorvelIcon';
import { LoadingSpinner } from '@/design-system/scaffolding/LoadingSpinner';
import { containerStyles } from '@/design-system/text/containerStyles';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { defineMessages } from '@/utils/defineMessages';

const messages = defineMessages({
  failed: { defaultMessage: 'Unable to Retrieve Bottles', id: 'nHA/Os+L' },
  title: { defaultMessage: 'Add Bottles to Your Cellar', id: 'T6BQl2aj' },
  description: { defaultMessage: 'You can add bottles to track all the wines from your collection', id: 'm6swTaEi' },
  add: { defaultMessage: 'Add Bottles', id: 'z86ecbeZ' },
});

type EmptyTabProps = { iWine: number; isLoading: boolean; hasFailed: boolean; onRetry: () => void };

export function EmptyTab({ iWine, isLoading, hasFailed, onRetry }: EmptyTabProps) {
  const styles = getStyles(useCustomTheme());
  const { formatMessage } = useIntl();
  const openRoute = useOpenRoute();
  if (isLoading) return <LoadingSpinner size="card" />;
  if (hasFailed) return <FailedLoad onRetry={onRetry} title={formatMessage(messages.failed)} />;
  return (
    <HeroMessage
      buttons={
        <EmptyScreenButton
          label={formatMessage(messages.add)}
          onPress={() => openRoute(ROUTES.ADD_BOTTLES, { wineId: String(iWine) })}
        />
      }
      icon={<QuorvelIcon name="WineBin" size={32} />}
      message={formatMessage(messages.description)}
      style={[containerStyles.maxWidthContainer, styles.block]}
      title={formatMessage(messages.title)}
    />
  );
}

const getStyles = themed(({ colors, spacing }) => ({
  block: { backgroundColor: colors.white, paddingVertical: spacing.extraLarge },
}));
