import { useIntl } from 'react-intl';

import { FailedLoad } from '@/design-system/callouts/FailedLoad';
import { useAppDispatch } from '@/store/store';
import { fetchWineByIdThunk } from '@/store/wines/wineThunks';
import { defineMessages } from '@/utils/defineMessages';

const messages = defineMessages({ failed: { defaultMessage: 'Error Loading Wine', id: '22uI0SjH' } });

/** In place of the wine that a form can't do without. */
export function WineNotLoaded({ iWine }: { iWine: number }) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  return <FailedLoad onRetry={() => void dispatch(fetchWineByIdThunk(iWine))} title={formatMessage(messages.failed)} />;
}
