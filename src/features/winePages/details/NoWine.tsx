import { useCallback } from 'react';
import { useIntl } from 'react-intl';
import { View } from 'react-native';

import { FailedLoad } from '@/design-system/callouts/FailedLoad';
import { LoadingOnTop } from '@/design-system/scaffolding/LoadingOnTop';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { DeadEnd } from '@/navigation/DeadEnd';
import { useAppDispatch } from '@/store/store';
import { fetchWineByIdThunk } from '@/store/wines/wineThunks';
import { defineMessages } from '@/utils/defineMessages';

import { useTryCatch } from './useTryCatch';

const messages = defineMessages({
  failed: { defaultMessage: 'Error Loading Wine', id: '22uI0SjH' },
  gone: { defaultMessage: "This wine can't be found. It may have been removed.", id: '0YD6vOvL' },
});

type NoWineProps = {
  wineId: number;
  /** There is no such wine, so that asking again is of no use. */
  isGone: boolean;
};

/** Says why the page of a wine is empty, and leads on. */
export function NoWine({ wineId, isGone }: NoWineProps) {
  const styles = getStyles(useCustomTheme());
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const fetchAgain = useCallback(() => dispatch(fetchWineByIdThunk(wineId)).unwrap(), [dispatch, wineId]);
  const { loading, refetch } = useTryCatch(fetchAgain, undefined, false);

  if (isGone) return <DeadEnd message={formatMessage(messages.gone)} />;
  return (
    <View style={styles.screen}>
      {loading ? (
        <LoadingOnTop size="small" />
      ) : (
        <FailedLoad onRetry={() => void refetch()} title={formatMessage(messages.failed)} />
      )}
    </View>
  );
}

const getStyles = themed(({ colors, spacing }) => ({
  screen: { backgroundColor: colors.white, flex: 1 },
}));
