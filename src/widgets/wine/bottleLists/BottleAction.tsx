import { FormattedMessage } from 'react-intl';

import { BottleState } from '@/constants/bottles';
import { ROUTES } from '@/constants/routes';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { InlineLink } from '@/widgets/members/texts/InlineLink';

import { bottleListMessages } from './bottleListMessages';

type BottleActionProps = { bottleState?: number; wineId: number; bottleIds: readonly number[] };

/** The next thing to do with bottles that are owned. */
export function BottleAction({ bottleState, wineId, bottleIds }: BottleActionProps) {
  const { colors } = useCustomTheme();
  const openRoute = useOpenRoute();
  const isPending = bottleState === BottleState.PENDING;

  const openForm = () => {
    const params = { wineId: String(wineId), bottleIds: bottleIds.join(',') };
    if (isPending) openRoute(ROUTES.ACCEPT_DELIVERY, params);
    else openRoute(ROUTES.RELOCATE_BOTTLES, { ...params, source: 'cellar' });
  };

  return (
    <InlineLink
      color={colors.primary}
      numberOfLines={1}
      onPress={openForm}
      testID={isPending ? '-accept-delivery-button' : 'relocate-button'}
      variant="bodyXS"
      weight="semibold"
    >
      <FormattedMessage {...(isPending ? bottleListMessages.acceptDelivery : bottleListMessages.relocate)} />
    </InlineLink>
  );
}
