import { useIntl } from 'react-intl';

import { FailedLoad } from '@/design-system/callouts/FailedLoad';
import { useAppDispatch } from '@/store/store';
import { fetchWineByIdThunk } from '@/store/wines/wineThunks';
import { defineMessages } from '@/utils/defineMessages';

const messages = defineMessages({
  failed: { defaultMessage: 'Error Loading Wine', id: '22uI0SjH' },
  gone: { defaultMessage: "This wine can't be found. It may have been removed.", id: '0YD6vOvL' },
});

type WineNotLoadedProps = {
  iWine: number;
  /** There is no such wine, so that asking again is of no use. */
  isGone?: boolean;
};

/** In place of the wine that a form can't do without. */
export function WineNotLoaded({ iWine, isGone }: WineNotLoadedProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  return (
    <FailedLoad
      message={isGone ? formatMessage(messages.gone) : undefined}
      onRetry={isGone ? undefined : () => void dispatch(fetchWineByIdThunk(iWine))}
      title={formatMessage(messages.failed)}
    />
  );
}
