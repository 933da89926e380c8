import { KeyboardAvoidingView, View } from 'react-native';
import { useIntl } from 'react-intl';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { testConfirmButton } from '@/constants/testIds';

import { Button } from '../buttons/Button';
import { useKeyboardListeners } from '../keyboard/useKeyboardListeners';
import { themed } from '../theme/themed';
import { useCustomTheme } from '../theme/useCustomTheme';
import { editorMessages } from './editorMessages';

type EditorFooterProps = { label?: string; onPress: () => void };

export function EditorFooter({ label, onPress }: EditorFooterProps) {
  const theme = useCustomTheme();
  const { spacing } = theme;
  const { formatMessage } = useIntl();
  const { bottom } = useSafeAreaInsets();
  const { isKeyboardOpen } = useKeyboardListeners();
  return (
    <KeyboardAvoidingView behavior="height" enabled={isKeyboardOpen}>
      <View style={[getStyles(theme).footer, { paddingBottom: isKeyboardOpen ? spacing.base : bottom + spacing.base }]}>
        <Button
          label={label || formatMessage(editorMessages.save)}
          onPress={onPress}
          size="lg"
          testID={testConfirmButton}
        />
      </View>
    </KeyboardAvoidingView>
  );
}

const getStyles = themed(({ colors, spacing }) => ({
  footer: {
    backgroundColor: colors.white,
    borderTopColor: colors.gray[300],
    borderTopWidth: spacing.hairline,
    paddingHorizontal: spacing.base,
    paddingTop: spacing.base,
  },
}));
