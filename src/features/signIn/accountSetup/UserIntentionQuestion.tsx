/*
 * Asks what the member wants from the app, with several answers allowed. INTENTIONS supplies the
 * options, toggle keeps the chosen values in the order they were pressed, and SelectionQuestion
 * shows both. Next and Skip each dispatch userIntention as JSON text, so a skipped question is
 * sent as an empty list. Only Next also sends an analytics event.
 */
import { useState } from 'react';
import { useIntl } from 'react-intl';

import { useMixpanel } from '@/analytics/MixpanelProvider';
import { CATEGORIES, EVENTS } from '@/constants/analytics';
import { UserIntentionSetting } from '@/constants/onboarding';
import { updateUserOnboardingThunk } from '@/store/members/profileThunks';
import { useAppDispatch } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';

import { SelectionQuestion } from './SelectionQuestion';

const messages = defineMessages({
  title: { id: 'Co1lTwiQ', defaultMessage: 'What do you want most from Quorvel?' },
  manageCellar: { id: 'cN3ljbb6', defaultMessage: 'Manage my wine cellar' },
  manageCellarDescription: { defaultMessage: 'I need help keeping track of my wine inventory', id: 'wj7a6uDP' },
  chooseWine: { id: 'h6sxzzi7', defaultMessage: 'Choose the best bottle' },
  chooseWineDescription: { defaultMessage: 'I want help choosing what wine to try next', id: '9tyHFlPQ' },
  recordNotes: { id: 'B3i6g/Eo', defaultMessage: 'Record my wine journey' },
  recordNotesDescription: { defaultMessage: 'I want to remember wine I’ve tasted and my impressions', id: '7DProxsb' },
  discoverWines: { id: 'u4BTdE5X', defaultMessage: 'Discover new wines' },
  discoverWinesDescription: { defaultMessage: 'I want to discover new and interesting wines', id: 'M6Pwf2dj' },
  buildCommunity: { id: '4sL2Cin3', defaultMessage: 'Build my community' },
  buildCommunityDescription: { defaultMessage: 'I want to connect with fellow wine lovers', id: '7iu6qGKi' },
});

/**
 * `as const` keeps each row a tuple; without it, the destructured value, label and description
 * would share one mixed type. The order of the rows is the order on screen.
 */
const INTENTIONS = [
  [UserIntentionSetting.MANAGE_CELLAR, messages.manageCellar, messages.manageCellarDescription],
  [UserIntentionSetting.CHOOSE_WINE, messages.chooseWine, messages.chooseWineDescription],
  [UserIntentionSetting.RECORD_TASTING_NOTES, messages.recordNotes, messages.recordNotesDescription],
  [UserIntentionSetting.DISCOVER_WINES, messages.discoverWines, messages.discoverWinesDescription],
  [UserIntentionSetting.BUILD_COMMUNITY, messages.buildCommunity, messages.buildCommunityDescription],
] as const;

export function UserIntentionQuestion({ onNext }: { onNext: () => void }) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { track } = useMixpanel();
  const [selected, setSelected] = useState<UserIntentionSetting[]>([]);

  const title = formatMessage(messages.title);
  const options = INTENTIONS.map(([value, label, description]) => ({
    value,
    label: formatMessage(label),
    description: formatMessage(description),
  }));

  // Builds a new array each time, since React skips an update that sets the same object. Pressing
  // A, B and A again leaves [B].
  const toggle = (value: UserIntentionSetting) =>
    setSelected(selected.includes(value) ? selected.filter((other) => other !== value) : [...selected, value]);

  // Filtering the options puts the labels in screen order, and the values are sorted, so the order
  // of the presses reaches neither analytics nor the store. Choosing CHOOSE_WINE before
  // MANAGE_CELLAR still reports "Manage my wine cellar" first. The copy matters because sort works
  // in place and would change the state array.
  const save = async () => {
    const labels = options.filter(({ value }) => selected.includes(value)).map(({ label }) => label);
    track(EVENTS.COMPLETE_ONBOARDING_QUESTION, {
      label: title,
      category: CATEGORIES.ONBOARDING,
      selection: JSON.stringify(labels),
    });
    await dispatch(updateUserOnboardingThunk({ userIntention: JSON.stringify([...selected].sort()) }));
    onNext();
  };

  // Moves on without waiting for the dispatch, unlike save, so Skip responds at once.
  const skip = () => {
    void dispatch(updateUserOnboardingThunk({ userIntention: '[]' }));
    onNext();
  };

  return (
    <SelectionQuestion
      onChange={toggle}
      onNext={save}
      onSkip={skip}
      options={options}
      selectedValues={selected}
      testID="user-intention-question-screen"
      title={title}
    />
  );
}
