import { View } from 'react-native';

import { HorizontalScrollBlock } from '@/design-system/scaffolding/HorizontalScrollBlock';
import { useColumnInset } from '@/design-system/scaffolding/useColumnInset';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';

import { CONVERSATION_STARTERS, type ConversationStarter } from './conversationStarters';
import { FlashCard } from './FlashCard';

const HEADING = 'What would you like to know?';

type ConversationStartersProps = { onPress: (conversationStarter: ConversationStarter) => void };

export function ConversationStarters({ onPress }: ConversationStartersProps) {
  const styles = getStyles(useCustomTheme());
  const inset = useColumnInset();
  return (
    <View style={styles.starters}>
      <Text accessibilityRole="header" maxFontSizeMultiplier={2} style={inset} variant="headlineMedium">
        {HEADING}
      </Text>
      <HorizontalScrollBlock
        contentContainerStyle={[styles.cards, inset]}
        data={CONVERSATION_STARTERS}
        keyboardShouldPersistTaps="always"
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => <FlashCard onPress={() => onPress(item)} title={item.title} />}
      />
    </View>
  );
}

const getStyles = themed(({ spacing }) => ({
  starters: { gap: spacing.baseAndAHalf, paddingVertical: spacing.large },
  cards: { gap: spacing.base },
}));
