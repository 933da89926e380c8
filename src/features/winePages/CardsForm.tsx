import type { ReactNode } from 'react';
import { useIntl } from 'react-intl';
import { View } from 'react-native';

import { formStyles } from '@/design-system/forms/formStyles';
import { ScrollableStickyForm } from '@/design-system/scaffolding/ScrollableStickyForm';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useIsTabletLandscape } from '@/platform/deviceType/useIsTabletLandscape';
import { defineMessages } from '@/utils/defineMessages';
import { WineOfForm } from '@/widgets/wine/cards/WineOfForm';
import type { useWine } from '@/widgets/wine/useWine';

const messages = defineMessages({ save: { defaultMessage: 'Save', id: 'jvo0vs3n' } });

type CardsFormProps = {
  iWine: number;
  wineState: ReturnType<typeof useWine>;
  canSubmit: boolean;
  submitting: boolean;
  onSubmit: () => void;
  children: ReactNode;
};

/** Form for the member's own data about a wine, with cards below the wine. */
export function CardsForm({ iWine, wineState, canSubmit, submitting, onSubmit, children }: CardsFormProps) {
  const styles = getStyles(useCustomTheme());
  const { formatMessage } = useIntl();
  const isTabletLandscape = useIsTabletLandscape();
  return (
    <ScrollableStickyForm
      buttonText={formatMessage(messages.save)}
      disabled={!canSubmit}
      onSubmit={onSubmit}
      scrollViewContentStyle={[formStyles.screenContainer, styles.screen]}
      submitting={submitting}
    >
      <WineOfForm {...wineState} iWine={iWine} pressable />
      <View style={[styles.cards, !isTabletLandscape && styles.inset]}>{children}</View>
    </ScrollableStickyForm>
  );
}

const getStyles = themed(({ colors, spacing }) => ({
  screen: { backgroundColor: colors.background },
  cards: { gap: spacing.base, paddingVertical: spacing.base },
  inset: { paddingHorizontal: spacing.base },
}));
