import { View, type StyleProp, type ViewStyle } from 'react-native';

import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';

import { ColorIndicator } from './ColorIndicator';

type ColorTypeProps = { color?: string; variety?: string; masterVarietal?: string; style?: StyleProp<ViewStyle> };

/** The wine's colour and grape: "Shiraz, Syrah". */
export function ColorType({ color, variety = 'unknown', masterVarietal, style }: ColorTypeProps) {
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  const grapes = masterVarietal && masterVarietal !== variety ? `${variety}, ${masterVarietal}` : variety;
  return (
    <View style={[styles.row, style]}>
      {!!color && <ColorIndicator color={color} />}
      <Text color={theme.colors.gray[900]} style={color ? styles.afterDot : styles.text} variant="bodySmall">
        {grapes}
      </Text>
    </View>
  );
}

type WineColorVarietalProps = { Color?: string; Varietal?: string; MasterVarietal?: string };

/** The same for the fields of a wine record. Renders nothing for a colour alone. */
export const WineColorVarietal = ({ Color, Varietal, MasterVarietal }: WineColorVarietalProps) =>
  Varietal ? <ColorType color={Color} masterVarietal={MasterVarietal} variety={Varietal} /> : null;

const getStyles = themed(({ spacing }) => ({
  row: { alignItems: 'center', flexDirection: 'row', maxWidth: '100%' },
  text: { flexShrink: 1 },
  afterDot: { flexShrink: 1, marginLeft: spacing.smaller },
}));
