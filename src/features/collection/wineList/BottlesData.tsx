import { Fragment } from 'react';
import { View } from 'react-native';

import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { getIsTabletDevice } from '@/platform/deviceType';
import type { Bottle } from '@/store/collection/model/bottles/bottle';
import type { CollectionScope } from '@/store/collection/model/scopes';
import { useBottlesDataForWine } from '@/widgets/bottles/useBottlesDataForWine';
import { BottleData } from '@/widgets/wine/bottleLists/BottleData';

type BottlesDataProps = {
  bottles?: Bottle[];
  scope: CollectionScope;
  showSeparator?: boolean;
  showNote?: boolean;
};

/** The wine's bottles in this scope, grouped into lines. */
export function BottlesData({ bottles, scope, showSeparator = false, showNote = true }: BottlesDataProps) {
  const styles = getStyles(useCustomTheme());
  const lines = useBottlesDataForWine(bottles)[scope];
  // Each line ends in a link, whose touch target needs space above and below.
  const hasActions = scope === 'cellar' || scope === 'pending';
  return (
    <View>
      {lines.map((line, index) => (
        // Keyed by index, so that a recycled row reuses the views of its lines.
        <Fragment key={index}>
          <View
            style={[
              showSeparator ? styles.rule : styles.gap,
              index > 0 && hasActions && (showSeparator ? styles.apartByRule : styles.apart),
            ]}
          />
          <BottleData bottleData={line} scope={scope} showNote={showNote} />
        </Fragment>
      ))}
    </View>
  );
}

const getStyles = themed(({ colors, spacing }) => ({
  gap: { height: spacing.smaller },
  apart: { height: spacing.large },
  apartByRule: { marginVertical: spacing.base },
  rule: {
    backgroundColor: colors.border,
    height: spacing.hairline,
    marginVertical: getIsTabletDevice() ? spacing.base : spacing.smaller,
  },
}));
