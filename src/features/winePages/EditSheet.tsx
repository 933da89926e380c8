import type { ReactNode } from 'react';
import { useIntl } from 'react-intl';
import { View } from 'react-native';

import { Screen } from '@/analytics/Screen';
import { CATEGORIES, ENTITY } from '@/constants/analytics';
import { KeyboardDismiss } from '@/design-system/keyboard/KeyboardDismiss';
import { useDisabledFields } from '@/design-system/keyboard/useDisabledFields';
import { BottomSheetScreenHeader } from '@/design-system/sheets/BottomSheetScreenHeader';
import { FooterButton } from '@/design-system/sheets/footers/FooterButton';
import { SheetScrollView } from '@/design-system/sheets/SheetScrollView';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useScreenTitle } from '@/navigation/currentRoute/useScreenTitle';
import { useGoBack } from '@/navigation/opening/useGoBack';
import { defineMessages } from '@/utils/defineMessages';
import { WineContextCard } from '@/widgets/wine/cards/WineContextCard';
import type { useWine } from '@/widgets/wine/useWine';

const messages = defineMessages({ submit: { defaultMessage: 'Submit', id: 'wSZR47Y5' } });

type EditSheetProps = {
  iWine: number;
  wineState: ReturnType<typeof useWine>;
  title: string;
  /** For screen tracking. */
  route: string;
  /** Precedes the wine's name in screen tracking. */
  analyticsLabel: string;
  canSubmit: boolean;
  submitting: boolean;
  onSubmit: () => void;
  children: ReactNode;
};

/** Sheet for the member's own data about a wine. */
export function EditSheet({
  iWine,
  wineState: { wine, card },
  title,
  route,
  analyticsLabel,
  canSubmit,
  submitting,
  onSubmit,
  children,
}: EditSheetProps) {
  const styles = getStyles(useCustomTheme());
  const { formatMessage } = useIntl();
  const goBack = useGoBack();
  const disabledFields = useDisabledFields(submitting);
  useScreenTitle(title);

  const label = [analyticsLabel, wine?.Vintage, wine?.Wine].filter(Boolean).join(' ');
  return (
    <Screen analyticsMeta={{ entity: ENTITY.SCREEN, category: CATEGORIES.WINE_DETAILS, iWine, label }} route={route}>
      <KeyboardDismiss style={styles.sheet}>
        <BottomSheetScreenHeader onPressClose={goBack} title={title} />
        <SheetScrollView>
          <WineContextCard {...card} containerStyle={styles.wine} />
          <View {...disabledFields} style={styles.content}>
            {children}
          </View>
        </SheetScrollView>
        <FooterButton
          disabled={!canSubmit || !!card.loadState}
          label={formatMessage(messages.submit)}
          loading={submitting}
          onPress={onSubmit}
        />
      </KeyboardDismiss>
    </Screen>
  );
}

const getStyles = themed(({ colors, spacing }) => ({
  sheet: { backgroundColor: colors.surface, flex: 1 },
  // Fills the sheet on tablets too, aligned with the content below.
  wine: { borderLeftWidth: 0, borderRadius: 0, borderRightWidth: 0, maxWidth: '100%', paddingLeft: spacing.large },
  content: { gap: spacing.large, padding: spacing.large },
}));
