import { StyleSheet, View } from 'react-native';

import { QuorvelSVG } from '@/design-system/brand/QuorvelSVG';
import { ScreenHeader } from '@/design-system/headers/ScreenHeader';

export const HomeHeader = () => (
  <ScreenHeader
    titleComponent={
      <View style={styles.wordmark}>
        <QuorvelSVG />
      </View>
    }
  />
);

const styles = StyleSheet.create({ wordmark: { alignItems: 'center', flex: 1 } });
