import { StyleSheet, View } from 'react-native';

import { QuorvelSVG } from '@/design-system/brand/QuorvelSVG';
import { SCREEN_TYPE, ScreenHeader } from '@/design-system/headers/ScreenHeader';

/** Carries the wordmark in place of a title. */
export const AuthHeader = ({ backButtonTestID }: { backButtonTestID: string }) => (
  <ScreenHeader
    backButtonTestID={backButtonTestID}
    titleComponent={
      <View style={styles.wordmark}>
        <QuorvelSVG height={32} width={78} />
      </View>
    }
    type={SCREEN_TYPE.SUB}
  />
);

const styles = StyleSheet.create({ wordmark: { alignItems: 'center', flex: 1 } });
