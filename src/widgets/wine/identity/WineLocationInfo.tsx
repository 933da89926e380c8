import { Fragment } from 'react';
import { StyleSheet } from 'react-native';

import { QuorvelIcon } from '@/design-system/icons/QuorvelIcon';
import { Text } from '@/design-system/text/Text';
import { useTitleLines } from '@/design-system/text/useTitleLines';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';

import { getWineLocationValues, type WinePlace } from '../texts/getWineLocationValues';

const SPACE = ' ';

type WineLocationInfoProps = WinePlace & { depth?: 2 | 3 };

/** The wine's origin from the country down, on one line unless text is enlarged. */
export function WineLocationInfo({ depth = 2, ...place }: WineLocationInfoProps) {
  const color = useCustomTheme().colors.gray[900];
  const numberOfLines = useTitleLines();
  if (!place.Country && !place.Region && !place.SubRegion && !place.Appellation) return null;

  const parts = getWineLocationValues(place, depth);
  return (
    <Text
      accessibilityLabel={[...parts].reverse().join(', ')}
      accessible
      color={color}
      ellipsizeMode="tail"
      numberOfLines={numberOfLines}
      style={styles.line}
      variant="bodySmall"
    >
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
  );
}

const styles = StyleSheet.create({ line: { maxWidth: '100%' } });
