import { ScrollView } from 'react-native';

import { DEFAULT_FOOTER_HEIGHT } from '@/constants/layout';
import { HeroMessage } from '@/design-system/dialogs/HeroMessage';
import { QuorvelIcon } from '@/design-system/icons/QuorvelIcon';
import { RESPONSIVE_CONTENT_MAX_WIDTH } from '@/design-system/text/layout';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { softKeyboard } from '@/platform/softKeyboard';

export type ActionSearchLandingProps = {
  /** Name in the icon font. */
  icon: string;
  title: string;
  message: string;
};

/** Shown while an action search has nothing to list. */
export function ActionSearchLanding({ icon, title, message }: ActionSearchLandingProps) {
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  return (
    <ScrollView
      contentContainerStyle={styles.content}
      keyboardDismissMode={softKeyboard.dismissMode}
      keyboardShouldPersistTaps="never"
      style={styles.scroll}
    >
      <HeroMessage
        icon={<QuorvelIcon accessibilityElementsHidden color={theme.colors.gray[900]} name={icon} size={32} />}
        message={message}
        title={title}
      />
    </ScrollView>
  );
}

const getStyles = themed(() => ({
  // Percentages of `top` refer to the height, those of padding to the width.
  scroll: { bottom: 0, left: 0, position: 'absolute', right: 0, top: '20%' },
  content: {
    alignSelf: 'center',
    maxWidth: RESPONSIVE_CONTENT_MAX_WIDTH,
    // Space for the floating queue button.
    paddingBottom: DEFAULT_FOOTER_HEIGHT,
    width: '100%',
  },
}));
