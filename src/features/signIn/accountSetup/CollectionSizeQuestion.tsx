/*
 * Asks for the size of the collection as a single choice. The bracket table is turned into
 * translated options, SelectionQuestion shows them and hands back the chosen value, and Next
 * reports the answer to analytics, dispatches it to the store and then moves on. Skip saves
 * nothing and calls onNext directly.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useIntl } from 'react-intl';

import { useMixpanel } from '@/analytics/MixpanelProvider';
import { CATEGORIES, EVENTS } from '@/constants/analytics';
import { CollectionSizeSetting } from '@/constants/onboarding';
import { Text } from '@/design-system/text/Text';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { updateUserOnboardingThunk } from '@/store/members/profileThunks';
import { useAppDispatch } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';

import type { OptionLabelProps } from './OptionButton';
import { SelectionQuestion } from './SelectionQuestion';

const messages = defineMessages({
  title: { id: 'Ce1afr+d', defaultMessage: 'How many bottles are in your collection?' },
  none: { id: 'CuEjJnp5', defaultMessage: "I haven't started collecting yet..." },
  range: { id: '6RDMxzFa', defaultMessage: '{min, number} - {max, number} Bottles' },
  openRange: { id: 'h1Jks3CU', defaultMessage: '{min, number}+ Bottles' },
});

/**
 * Neighbouring brackets meet without gap or overlap, such as 249 and 250, so moving one limit
 * means moving the next one too. NONE needs no numbers; the last bracket has no max and therefore
 * its own message.
 */
const COLLECTION_SIZE_BRACKETS = [
  { value: CollectionSizeSetting.NONE, message: messages.none },
  { value: CollectionSizeSetting.UP_TO_99, message: messages.range, min: 1, max: 99 },
  { value: CollectionSizeSetting.BETWEEN_100_TO_249, message: messages.range, min: 100, max: 249 },
  { value: CollectionSizeSetting.BETWEEN_250_TO_499, message: messages.range, min: 250, max: 499 },
  { value: CollectionSizeSetting.BETWEEN_500_TO_999, message: messages.range, min: 500, max: 999 },
  { value: CollectionSizeSetting.BETWEEN_1000_TO_2499, message: messages.range, min: 1000, max: 2499 },
  { value: CollectionSizeSetting.OVER_2500, message: messages.openRange, min: 2500 },
];

/**
 * Takes the place of the icon and texts in OptionButton, so within the label only the colour shows
 * the selection.
 */
function BracketLabel({ label, selected }: OptionLabelProps) {
  const { colors } = useCustomTheme();
  return (
    <Text color={selected ? colors.primary : colors.gray[700]} style={styles.label} weight="bold">
      {label}
    </Text>
  );
}

export function CollectionSizeQuestion({ onNext }: { onNext: () => void }) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { track } = useMixpanel();
  // Undefined until the first choice, which keeps Next disabled, so save has a value to work with.
  const [selected, setSelected] = useState<CollectionSizeSetting>();

  const title = formatMessage(messages.title);
  // The number format follows the locale: in English, min 1000 and max 2499 give "1,000 - 2,499
  // Bottles".
  const options = COLLECTION_SIZE_BRACKETS.map(({ value, message, min, max }) => ({
    value,
    label: formatMessage(message, { min, max }),
  }));

  // The event carries the translated title and label, while the store gets the value of the
  // bracket. onNext waits for the dispatch, and the footer stays busy meanwhile.
  const save = async () => {
    track(EVENTS.COMPLETE_ONBOARDING_QUESTION, {
      label: title,
      category: CATEGORIES.ONBOARDING,
      selection: options.find(({ value }) => value === selected)?.label,
    });
    await dispatch(updateUserOnboardingThunk({ collectionSize: selected }));
    onNext();
  };

  return (
    <SelectionQuestion
      onChange={setSelected}
      onNext={save}
      onSkip={onNext}
      options={options}
      renderLabel={(option) => <BracketLabel {...option} />}
      selectedValues={selected}
      testID="collection-size-question-screen"
      title={title}
    />
  );
}

const styles = StyleSheet.create({ label: { flex: 1, textAlign: 'center' } });
