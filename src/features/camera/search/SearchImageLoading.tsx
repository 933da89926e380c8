import { FormattedMessage } from 'react-intl';
import { View } from 'react-native';

import { ActivityIndicator } from '@/design-system/buttons/ActivityIndicator';
import { DialogLayer } from '@/design-system/dialogs/DialogLayer';
import { Bold } from '@/design-system/text/Bold';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { defineMessages } from '@/utils/defineMessages';

import { Vivino } from './Vivino';

const messages = defineMessages({
  searching: { defaultMessage: 'Searching for matches…', id: 'xTXq9unN' },
  poweredBy: { defaultMessage: 'Powered by', id: 'U8QBHORZ' },
});

const SPACE = ' ';

/** Covers the app during a label search. Can't be dismissed. */
export function SearchImageLoading({ visible }: { visible: boolean }) {
  const { colors } = useCustomTheme();
  const styles = getStyles(useCustomTheme());
  if (!visible) return null;
  return (
    <DialogLayer style={styles.frame}>
      <View accessibilityLiveRegion="polite" accessibilityViewIsModal style={styles.box}>
        <ActivityIndicator />
        <Bold color={colors.primary} style={styles.text}>
          <FormattedMessage {...messages.searching} />
        </Bold>
        <View style={styles.divider} />
        <View style={styles.credit}>
          <Text color={colors.gray[500]} variant="bodySmall" weight="medium">
            <FormattedMessage {...messages.poweredBy} />
            {SPACE}
          </Text>
          <Vivino color={colors.gray[500]} />
        </View>
      </View>
    </DialogLayer>
  );
}

const getStyles = themed(({ colors, roundness, spacing }) => ({
  frame: { alignSelf: 'center', borderRadius: roundness },
  box: {
    alignItems: 'center',
    backgroundColor: colors.gray[50],
    borderRadius: roundness,
    paddingHorizontal: spacing.larger,
    paddingTop: spacing.larger,
  },
  text: { marginVertical: spacing.large },
  divider: { alignSelf: 'stretch', backgroundColor: colors.gray[300], height: spacing.hairline },
  credit: { alignItems: 'center', flexDirection: 'row', justifyContent: 'center' },
}));
