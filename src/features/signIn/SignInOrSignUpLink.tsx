import { View } from 'react-native';

import { TextButton } from '@/design-system/buttons/TextButton';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';

type SignInOrSignUpLinkProps = { question: string; link: string; onPress: () => void };

/** Leads from the sign-in to the sign-up, or back. Large text takes a line for each. */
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
    // The link reaches up. Phones leave such a margin out when they centre what stands in rows that wrap.
    alignItems: 'flex-end',
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: spacing.smaller,
    justifyContent: 'center',
  },
  question: { textAlign: 'center' },
}));
