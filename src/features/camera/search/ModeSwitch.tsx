import { useIntl } from 'react-intl';
import { View } from 'react-native';

import { SegmentedButtons } from '@/design-system/chips/SegmentedButtons';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { defineMessages } from '@/utils/defineMessages';

import type { WineCameraStyles } from '../frame/guide/createWineCameraStyles';
import type { SearchCameraMode } from './SearchCameraFrame';

const messages = defineMessages({
  label: { defaultMessage: 'Label', id: '753yX5ne' },
  barcode: { defaultMessage: 'Barcode', id: 'fM4JjMmE' },
});

const MODES = ['label', 'barcode'] as const;

type ModeSwitchProps = {
  mode: SearchCameraMode;
  onChange: (mode: SearchCameraMode) => void;
  styles: WineCameraStyles;
};

export function ModeSwitch({ mode, onChange, styles }: ModeSwitchProps) {
  const ownStyles = getStyles(useCustomTheme());
  const { formatMessage } = useIntl();
  return (
    <View style={styles.segmentedControlContainer}>
      <SegmentedButtons
        buttons={MODES.map((value) => ({
          value,
          label: formatMessage(messages[value]),
          labelStyle: value === mode ? styles.segmentedActiveFontStyle : styles.segmentedFontStyle,
          style: [ownStyles.segment, value === mode && ownStyles.active],
        }))}
        onValueChange={(value) => {
          if (value !== mode) onChange(value);
        }}
        style={[styles.segmentedControl, ownStyles.bar]}
        value={mode}
      />
    </View>
  );
}

const getStyles = themed(({ colors, roundness, spacing }) => ({
  bar: { backgroundColor: `${colors.gray[800]}e6`, borderRadius: roundness, padding: spacing.tiny },
  segment: { backgroundColor: 'transparent', borderRadius: roundness - spacing.tiny, borderWidth: 0, flex: 1 },
  active: { backgroundColor: colors.white },
}));
