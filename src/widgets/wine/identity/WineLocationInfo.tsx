import { Fragment } from 'react';
import { View } from 'react-native';

import { QuorvelIcon } from '@/design-system/icons/QuorvelIcon';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';

import { getWineLocationValues, type WinePlace } from '../texts/getWineLocationValues';

const SPACE = ' ';

type WineLocationInfoProps = WinePlace & { depth?: 2 | 3 };

/** Where the wine comes from, in one line from the country down. */
export function WineLocationInfo({ depth = 2, ...place }: WineLocationInfoProps) {
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  if (!place.Country && !place.Region && !place.SubRegion && !place.Appellation) return null;

  const color = theme.colors.gray[900];
  const parts = getWineLocationValues(place, depth);
  return (
    <View accessibilityLabel={[...parts].reverse().join(', ')} accessible style={styles.row}>
      <Text color={color} ellipsizeMode="tail" numberOfLines={1} style={styles.line} variant="bodySmall">
        {parts.map((part, index) => (
          <Fragment key={index}>
            {index > 0 && SPACE}
            <QuorvelIcon
              accessible={false}
              color={color}
              importantForAccessibility="no"
              name={index ? 'CaretRightBold' : 'GlobeHemisphereWestBold'}
              size={index ? 9.75 : 10.7}
            />
            {SPACE}
            {part}
          </Fragment>
        ))}
      </Text>
    </View>
  );
}

const getStyles = themed(({ spacing }) => ({
  row: { flexDirection: 'row', gap: spacing.smaller, maxWidth: '100%' },
  line: { flexShrink: 1 },
}));
