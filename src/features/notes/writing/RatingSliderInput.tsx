import { useState } from 'react';
import { useIntl } from 'react-intl';
import { View } from 'react-native';

import type { AnalyticsMeta } from '@/analytics/AnalyticsMeta';
import { testReviewRatingInput } from '@/constants/testIds';
import { Slider } from '@/design-system/inputs/choices/Slider';
import { InputLabel } from '@/design-system/inputs/InputLabel';
import { TextInput } from '@/design-system/inputs/TextInput';
import { IconButton } from '@/design-system/pressables/IconButton';
import { FlexRow } from '@/design-system/scaffolding/FlexRow';
import { getTextStyle } from '@/design-system/text/getTextStyle';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useLinking } from '@/navigation/webPages/useLinking';
import { SUPPORT_URL } from '@/platform/webUrls';
import { defineMessages } from '@/utils/defineMessages';

import { DescriptiveLabel } from './DescriptiveLabel';
import { MIN_RATING, readScore, toRating } from './noteValues';
import { ratingMessages } from './ratingMessages';

const messages = defineMessages({ label: { id: 'Nxzrq7/s', defaultMessage: 'Your Score' } });

const HELP_URL = `${SUPPORT_URL}article/49-tasting-notes-and-ratings`;
const HELP_LABEL = 'open rating info';

/** One step beyond the highest score, so that a drag to the very end means 100. */
const END_OF_TRACK = 101;
const MAX_SCORE_LENGTH = 3;

type RatingSliderInputProps = {
  value: number | null | undefined;
  onChange: (value: number | null) => void;
  /** The text in the box while the member edits it, otherwise `null`. */
  typedScore: string | null;
  onType: (text: string | null) => void;
  isDisabled?: boolean;
  analyticsMeta?: AnalyticsMeta;
};

/** Slider and text box for a score from 50 to 100, or none. */
export function RatingSliderInput({
  value,
  onChange,
  typedScore,
  onType,
  isDisabled,
  analyticsMeta,
}: RatingSliderInputProps) {
  const styles = getStyles(useCustomTheme());
  const { formatMessage } = useIntl();
  const { openUrl } = useLinking();
  const [width, setWidth] = useState(0);
  const label = formatMessage(messages.label);
  const noRating = formatMessage(ratingMessages.noRating);
  const hasScore = !!value && value >= MIN_RATING;

  const handleScoreInput = (text: string) => {
    if (typedScore === null) return;
    onChange(readScore(text));
    onType(null);
  };

  /** Discards the typed text: on touch screens the box keeps the focus, and would set the typed score on blur. */
  const handlePosition = (position: number | undefined) => {
    onChange(toRating(position));
    // An unchanged position comes from a touch that scrolls the form: the typed text is kept.
    onType(position === (hasScore ? value : undefined) ? typedScore : null);
  };

  return (
    <View>
      <FlexRow style={styles.row}>
        <FlexRow style={styles.label}>
          <InputLabel style={styles.text}>{label}</InputLabel>
          <IconButton
            accessibilityLabel={HELP_LABEL}
            accessibilityRole="link"
            name="Question"
            onPress={() => void openUrl(HELP_URL)}
            size={16}
          />
        </FlexRow>
        <FlexRow style={styles.score}>
          {!!value && <DescriptiveLabel value={value} />}
          <TextInput
            accessibilityLabel={label}
            alwaysPassByValue
            analyticsMeta={analyticsMeta}
            contentStyle={styles.box}
            editable={!isDisabled}
            keyboardType="decimal-pad"
            // Three digits have to fit into the box.
            maxFontSizeMultiplier={1}
            maxLength={MAX_SCORE_LENGTH}
            onBlur={handleScoreInput}
            onChangeText={onType}
            // Clears "NR", which can't be corrected to a score.
            onFocus={() => !hasScore && onType('')}
            style={styles.digits}
            testID={testReviewRatingInput}
            value={typedScore ?? (hasScore ? String(value) : noRating)}
          />
        </FlexRow>
      </FlexRow>
      <View onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
        <Slider
          accessibilityLabel={label}
          isDisabled={isDisabled}
          max={END_OF_TRACK}
          min={MIN_RATING}
          noValueFallbackText={noRating}
          setRating={handlePosition}
          sliderLength={width}
          style={styles.slider}
          values={[hasScore ? value : MIN_RATING - 1]}
        />
      </View>
    </View>
  );
}

const { lineHeight, ...digits } = getTextStyle({ variant: 'headlineSmall' });

const getStyles = themed(({ spacing }) => ({
  row: { gap: spacing.base, justifyContent: 'space-between' },
  label: { flexShrink: 1 },
  text: { marginBottom: 0 },
  score: { gap: spacing.base },
  box: { width: 48 },
  slider: { marginLeft: 0 },
  digits: { ...digits, paddingHorizontal: 0, textAlign: 'center' },
}));
