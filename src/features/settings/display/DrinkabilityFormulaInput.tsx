import { Fragment } from 'react';
import { useIntl } from 'react-intl';
import { View } from 'react-native';
import { Divider } from 'react-native-paper';

import { DrinkabilityFormula, type DrinkabilityFormulaName } from '@/constants/preferences';
import { QuorvelIcon } from '@/design-system/icons/QuorvelIcon';
import { DebouncedPressable } from '@/design-system/pressables/DebouncedPressable';
import { FLEX_STYLE } from '@/design-system/text/containerStyles';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { MIN_TOUCH_TARGET } from '@/platform/elements/pressable/touchTarget';
import { defineMessages } from '@/utils/defineMessages';

const titles = defineMessages<DrinkabilityFormulaName>({
  Available: { defaultMessage: 'Default', id: 'lKv8exH0' },
  Linear: { defaultMessage: 'Linear', id: 'XLcCrGQn' },
  Bell: { defaultMessage: 'Bell Curve', id: 'G74V7cV3' },
  Early: { defaultMessage: 'Early Bell', id: 'vsHfLgFL' },
  Late: { defaultMessage: 'Late Bell', id: 'EX17yQxM' },
  Fast: { defaultMessage: 'Fast Maturing', id: 'Egf9y0DX' },
  TwinPeak: { defaultMessage: 'Early and Late', id: 'kXFOpGNz' },
  Simple: { defaultMessage: 'Bottles per Year', id: 'bDSeXhNP' },
});

const descriptions = defineMessages<DrinkabilityFormulaName>({
  Available: { defaultMessage: 'Pre-adjusted based on different wine types', id: 'vhIQoz2Q' },
  Linear: { defaultMessage: 'If you prefer a steady, gradual drinking pace', id: 'ueuNsGwP' },
  Bell: { defaultMessage: 'If you prefer drinking wines at their clear peak', id: '/qdyAntc' },
  Early: { defaultMessage: "If you prefer drinking wines while they're young", id: '1rJN038X' },
  Late: { defaultMessage: 'If you prefer waiting for wines to fully mature', id: '145CiBoM' },
  Fast: { defaultMessage: 'If you enjoy wines that are ready early', id: 'zXfGDNH6' },
  TwinPeak: { defaultMessage: 'If you enjoy wines both early and matured', id: 'mLxh/SCw' },
  Simple: { defaultMessage: 'Pace per remaining years in your drinking window', id: 'S671R0//' },
});

const formulas = Object.entries(DrinkabilityFormula) as [DrinkabilityFormulaName, DrinkabilityFormula][];

type DrinkabilityFormulaInputProps = {
  selectedValue: DrinkabilityFormula;
  onValueChange: (formula: DrinkabilityFormula) => void;
};

export function DrinkabilityFormulaInput({ selectedValue, onValueChange }: DrinkabilityFormulaInputProps) {
  const { formatMessage } = useIntl();
  const theme = useCustomTheme();
  const { gray, primary } = theme.colors;
  const styles = getStyles(theme);
  return (
    <View>
      {formulas.map(([name, value], index) => {
        const isChosen = value === selectedValue;
        return (
          <Fragment key={name}>
            {index > 0 && <Divider />}
            <DebouncedPressable
              accessibilityRole="radio"
              accessibilityState={{ checked: isChosen }}
              debounceTimeMs={0}
              onPress={() => onValueChange(value)}
              opacityEffect={false}
              style={styles.row}
            >
              <View style={FLEX_STYLE}>
                <Text weight={isChosen ? 'semibold' : 'regular'}>{formatMessage(titles[name])}</Text>
                <Text color={gray[500]} variant="bodySmall">
                  {formatMessage(descriptions[name])}
                </Text>
              </View>
              {isChosen && <QuorvelIcon color={primary} name="Check" size={22} />}
            </DebouncedPressable>
          </Fragment>
        );
      })}
    </View>
  );
}

const getStyles = themed(({ spacing }) => ({
  row: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: spacing.base,
    minHeight: MIN_TOUCH_TARGET,
    paddingVertical: spacing.base,
  },
}));
