import { StyleSheet, View } from 'react-native';

import { QuorvelSVG } from '@/design-system/brand/QuorvelSVG';
import { SCREEN_TYPE, ScreenHeader } from '@/design-system/headers/ScreenHeader';

type AuthHeaderProps = {
  /** Without it there is no back button. */
  backButtonTestID?: string;
  hideBottomBar?: boolean;
};

export const AuthHeader = ({ backButtonTestID, hideBottomBar }: AuthHeaderProps) => (
  <ScreenHeader
    backButtonTestID={backButtonTestID}
    hideBottomBar={hideBottomBar}
    titleComponent={
      <View style={styles.wordmark}>{backButtonTestID ? <QuorvelSVG height={32} width={78} /> : <QuorvelSVG />}</View>
    }
    type={backButtonTestID ? SCREEN_TYPE.SUB : SCREEN_TYPE.SECTION}
  />
);

const styles = StyleSheet.create({ wordmark: { alignItems: 'center', flex: 1 } });
