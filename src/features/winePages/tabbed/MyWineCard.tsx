/*
 * Lays out a card with a pressable title, free content and a full-width button below. Title and
 * button call the same `onPress` and differ only in the part they name, so a caller handles one
 * action and can still tell in analytics where the press came from.
 */
import type { ReactNode } from 'react';
import { useIntl } from 'react-intl';

import { Button } from '@/design-system/buttons/Button';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { defineMessages } from '@/utils/defineMessages';

import { WineDetailsCard } from '../WineDetailsCard';

const messages = defineMessages({
  edit: { defaultMessage: 'Edit', id: 'wEQDC6Wv' },
  editCard: { defaultMessage: 'Edit {title}', id: '2UtTbLtV' },
});

/** The part that was pressed, as named in analytics. */
export type PartOfCard = 'card-title' | 'lower-button';

type MyWineCardProps = {
  title: string;
  /**
   * Replaces both the visible text and the accessibility label. Without it, a card titled
   * "Valuation" shows "Edit" but is announced as "Edit Valuation", which tells the cards apart for
   * screen readers.
   */
  buttonLabel?: string;
  onPress: (part: PartOfCard) => void;
  /**
   * Blocks the title and the button together.
   */
  disabled?: boolean;
  /**
   * Affects the content only. A card that must not be pressed while loading has to set `disabled`
   * as well.
   */
  loading?: boolean;
  /**
   * Ends up on the title, not on the lower button.
   */
  testID: string;
  children: ReactNode;
};

export function MyWineCard({ title, buttonLabel, onPress, disabled, loading, testID, children }: MyWineCardProps) {
  const styles = getStyles(useCustomTheme());
  const { formatMessage } = useIntl();
  return (
    <WineDetailsCard>
      <WineDetailsCard.Title
        disabled={disabled}
        onPressForward={() => onPress('card-title')}
        showForwardIcon
        testID={testID}
        title={title}
      />
      <WineDetailsCard.Content loading={loading} style={styles.content}>
        {children}
      </WineDetailsCard.Content>
      <WineDetailsCard.Actions>
        <Button
          accessibilityLabel={buttonLabel ?? formatMessage(messages.editCard, { title })}
          disabled={disabled}
          fullwidth
          label={buttonLabel ?? formatMessage(messages.edit)}
          onPress={() => onPress('lower-button')}
          size="md"
          variant="secondary"
        />
      </WineDetailsCard.Actions>
    </WineDetailsCard>
  );
}

const getStyles = themed(({ spacing }) => ({ content: { gap: spacing.large, paddingTop: spacing.baseAndAHalf } }));
