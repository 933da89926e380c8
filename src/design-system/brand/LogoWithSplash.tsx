import { View, type StyleProp, type ViewStyle } from 'react-native';

import { themed } from '../theme/themed';
import { useCustomTheme } from '../theme/useCustomTheme';
import { DashboardIconBackground } from './DashboardIconBackground';
import { QuorvelSVG } from './QuorvelSVG';

const WIDTH_BY_HEIGHT = 2.566;

type LogoWithSplashProps = {
  /** Of the wordmark; its width follows. */
  height?: number;
  hasSplash?: boolean;
  style?: StyleProp<ViewStyle>;
  splashStyle?: StyleProp<ViewStyle>;
};

/** The wordmark over a blob, the "splash". */
export function LogoWithSplash({ height = 60, hasSplash = true, style, splashStyle }: LogoWithSplashProps) {
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  return (
    <View style={[styles.box, style]}>
      {hasSplash && <DashboardIconBackground color={theme.colors.gray[100]} style={styles.splash} />}
      <View style={[styles.wordmark, splashStyle]}>
        <QuorvelSVG height={height} width={height * WIDTH_BY_HEIGHT} />
      </View>
    </View>
  );
}

const getStyles = themed(() => ({
  box: { alignItems: 'center', height: 130, justifyContent: 'center' },
  splash: { height: 88, position: 'absolute', width: 88 },
  wordmark: { bottom: 32, position: 'absolute' },
}));
