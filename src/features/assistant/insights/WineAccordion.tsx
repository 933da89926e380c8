import { useState } from 'react';
import { useIntl } from 'react-intl';
import { View } from 'react-native';
import { Divider } from 'react-native-paper';

import { useMixpanel } from '@/analytics/MixpanelProvider';
import { useCellarSummaryAnalytics } from '@/analytics/useCellarSummaryAnalytics';
import type { SimilarWine } from '@/api/records/assistant';
import { ACTIONS, CATEGORIES, EVENTS } from '@/constants/analytics';
import { MAX_BORDER_RADIUS } from '@/constants/layout';
import { ROUTES } from '@/constants/routes';
import { QuorvelIcon } from '@/design-system/icons/QuorvelIcon';
import { DebouncedPressable } from '@/design-system/pressables/DebouncedPressable';
import { AnimateHeight } from '@/design-system/scaffolding/AnimateHeight';
import { FlexRow } from '@/design-system/scaffolding/FlexRow';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { selectInsightsWineId } from '@/store/assistant/aiSlice';
import { useAppSelector } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';

const messages = defineMessages({
  variety: { defaultMessage: 'Variety', id: 'bzAlKnfB' },
  subRegion: { defaultMessage: 'Sub Region', id: '7Vz1hXtO' },
  source: { defaultMessage: 'AI-generated from member reviews.', id: 'u018Iotd' },
});

/** Lets the member toggle the card in quick succession. */
const NO_DEBOUNCE_MS = 1;

type FactProps = { label: string; value: string };

const Fact = ({ label, value }: FactProps) => {
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  return (
    <FlexRow style={styles.fact}>
      <Text color={theme.colors.gray[700]}>{label}</Text>
      <Text style={styles.value} weight="medium">
        {value}
      </Text>
    </FlexRow>
  );
};

type WineAccordionProps = {
  wine: SimilarWine;
  /** Index in the list, for analytics. */
  idx: number;
};

export function WineAccordion({ wine, idx }: WineAccordionProps) {
  const theme = useCustomTheme();
  const { colors } = theme;
  const styles = getStyles(theme);
  const { formatMessage } = useIntl();
  const { track } = useMixpanel();
  const summaryMeta = useCellarSummaryAnalytics();
  const iWine = useAppSelector(selectInsightsWineId);
  const [isOpen, setIsOpen] = useState(false);

  const toggle = () => {
    setIsOpen(!isOpen);
    if (isOpen) return;
    track(EVENTS.PRESS_OPEN_WINE_ACCORDION, {
      index: idx,
      label: wine.name,
      ...(iWine !== null && { iWine }),
      iMasterFamily: wine.iMasterFamily,
      action: ACTIONS.PRESS,
      screen_name: ROUTES.INSIGHTS,
      category: CATEGORIES.INSIGHTS,
      ...summaryMeta,
    });
  };

  const numberOfLines = isOpen ? undefined : 1;
  return (
    <View style={styles.card}>
      <DebouncedPressable
        accessibilityState={{ expanded: isOpen }}
        debounceTimeMs={NO_DEBOUNCE_MS}
        onPress={toggle}
        style={styles.header}
      >
        <View style={styles.titles}>
          <Text numberOfLines={numberOfLines} variant="headlineSmall">
            {wine.name}
          </Text>
          <Text color={colors.gray[700]} numberOfLines={numberOfLines} variant="bodySmall">
            {wine.similarity}
          </Text>
        </View>
        <View style={styles.caret}>
          <QuorvelIcon color={colors.gray[700]} name={isOpen ? 'CaretUp' : 'CaretDown'} size={16} />
        </View>
      </DebouncedPressable>
      <AnimateHeight hide={!isOpen}>
        <View style={styles.details}>
          {!!wine.variety && <Fact label={formatMessage(messages.variety)} value={wine.variety} />}
          {!!wine.variety && !!wine.sub_region && <Divider />}
          {!!wine.sub_region && <Fact label={formatMessage(messages.subRegion)} value={wine.sub_region} />}
          {!!wine.summary && (
            <View style={styles.summary}>
              <Text>{wine.summary}</Text>
              <FlexRow style={styles.source}>
                <QuorvelIcon color={colors.gray[500]} name="Sparkle" size={12} />
                <Text color={colors.gray[500]} style={styles.sourceText} variant="bodyXS">
                  {formatMessage(messages.source)}
                </Text>
              </FlexRow>
            </View>
          )}
        </View>
      </AnimateHeight>
    </View>
  );
}

const getStyles = themed(({ colors, roundness, spacing }) => ({
  card: {
    borderColor: colors.border,
    borderRadius: roundness,
    borderWidth: spacing.hairline,
  },
  header: { alignItems: 'center', flexDirection: 'row', gap: spacing.baseAndAHalf, padding: spacing.large },
  titles: { flex: 1, gap: spacing.smallest },
  caret: {
    borderColor: colors.border,
    borderRadius: MAX_BORDER_RADIUS,
    borderWidth: spacing.hairline,
    padding: spacing.small,
  },
  details: { gap: spacing.baseAndAHalf, padding: spacing.large, paddingTop: 0 },
  fact: { gap: spacing.large, justifyContent: 'space-between' },
  value: { flexShrink: 1, textAlign: 'right' },
  summary: {
    borderColor: colors.border,
    borderRadius: roundness,
    borderWidth: spacing.hairline,
    gap: spacing.base,
    padding: spacing.baseAndAHalf,
  },
  source: { gap: spacing.smaller },
  sourceText: { flexShrink: 1 },
}));
