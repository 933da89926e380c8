/*
 * Shows the member's private note on a wine, or a prompt to write one, and opens the note's screen
 * from either part of the card. The note comes with the wine record, so this card has no request,
 * loading state or retry of its own.
 */
import { useIntl } from 'react-intl';

import type { Wine } from '@/api/records/wine';
import { EVENTS } from '@/constants/analytics';
import { ROUTES } from '@/constants/routes';
import { testNavigateToPrivateNoteButton } from '@/constants/testIds';
import { Text } from '@/design-system/text/Text';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { defineMessages } from '@/utils/defineMessages';
import { decodeHtmlEntities } from '@/utils/texts/htmlEntities';

import { MyWineCard, type PartOfCard } from './MyWineCard';
import { useTrackCardPress } from './useTrackCardPress';

const messages = defineMessages({
  title: { defaultMessage: 'Private Note', id: '0VutLdgL' },
  none: { defaultMessage: 'Save a private note for this wine', id: 'ZYioMeWV' },
});

export function MyPrivateNoteCard({ wine: { iWine, MyPrivateNote } }: { wine: Wine }) {
  const { formatMessage } = useIntl();
  const openRoute = useOpenRoute();
  const trackPress = useTrackCardPress();

  // The pressed part goes into the analytics label, for example "MyPrivateNoteCard -
  // lower-button".
  const edit = (part: PartOfCard) => {
    trackPress(EVENTS.PRESS_PRIVATE_NOTE_CARD, `MyPrivateNoteCard - ${part}`, iWine);
    openRoute(ROUTES.PRIVATE_NOTE, { wineId: String(iWine) });
  };

  // The fallback is applied after decoding, so a note that decodes to an empty string also shows
  // the prompt.
  return (
    <MyWineCard onPress={edit} testID={testNavigateToPrivateNoteButton} title={formatMessage(messages.title)}>
      <Text variant="bodySmall">{decodeHtmlEntities(MyPrivateNote) || formatMessage(messages.none)}</Text>
    </MyWineCard>
  );
}
