import { View } from 'react-native';

import { TextButton } from '@/design-system/buttons/TextButton';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';

type SignInOrSignUpLinkProps = { question: string; link: string; onPress: () => void };

/** Links the sign-in and sign-up screens to each other. Large text wraps the link onto its own line. */
export function SignInOrSignUpLink({ question, link, onPress }: SignInOrSignUpLinkProps) {
  const styles = getStyles(useCustomTheme());
  return (
    <View style={styles.row}>
      <Text style={styles.question} variant="bodySmall">
        {question}
      </Text>
      <TextButton onPress={onPress}>{link}</TextButton>
    </View>
  );
}

const getStyles = themed(({ spacing }) => ({
  row: {
    // Not `center`: in rows that wrap, phones would then ignore the negative margin of the link.
    alignItems: 'flex-end',
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: spacing.smaller,
    justifyContent: 'center',
  },
  question: { textAlign: 'center' },
}));
