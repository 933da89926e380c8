import { useIntl } from 'react-intl';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { testMyNotesChipButton } from '@/constants/testIds';
import { Chip } from '@/design-system/chips/Chip';
import { QuorvelIcon } from '@/design-system/icons/QuorvelIcon';
import { browserProps } from '@/platform/browser/browserProps';
import { useAppDispatch, useAppSelector } from '@/store/store';
import { selectNotesLength, selectNotesScope, setFilters, type NotesScope } from '@/store/wines/winesSlice';
import { defineMessages } from '@/utils/defineMessages';

const labels = defineMessages({
  my: { defaultMessage: 'My', id: 'BnasDI6i' },
  community: { defaultMessage: 'Community', id: '4CrCbDFx' },
  pro: { defaultMessage: 'Pro', id: 'R/eOkjWq' },
});

const getAccessibilityLabel = (label: string) => `${label} reviews`;

/** Joins label and count in the accessible name as they appear on the chip: voice control matches the visible text. */
const THIN_SPACE = '\u2009';

type ScopeChipsProps = {
  wineId: number;
  myIcon: string;
  iconSize: number;
  /** Also distinguishes the selected chip by its font weight. */
  emphasizesChoice?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** Selects whose reviews are listed. Pressing the selected chip lists all again. */
export function ScopeChips({ wineId, myIcon, iconSize, emphasizesChoice = false, style }: ScopeChipsProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const chosen = useAppSelector(selectNotesScope);
  const { myNotes, communityNotes, proNotes } = useAppSelector((state) => selectNotesLength(state, wineId));

  const choose = (scope: NotesScope) => dispatch(setFilters({ notes: { scope: scope === chosen ? 'all' : scope } }));

  const chips = [
    { scope: 'my', icon: myIcon, count: myNotes, testID: testMyNotesChipButton },
    { scope: 'community', icon: 'Users', count: communityNotes, testID: 'community-notes-chip' },
    { scope: 'pro', icon: 'Medal', count: proNotes, testID: 'pro-reviews-chip' },
  ] as const;
  return (
    <View style={[styles.row, style]}>
      {chips.map(({ scope, icon, ...chip }) => (
        <Chip
          accessibilityLabel={getAccessibilityLabel(formatMessage(labels[scope]))}
          accessibilityValue={chip.count ? { text: String(chip.count) } : undefined}
          fontWeight={emphasizesChoice && scope !== chosen ? 'medium' : 'semibold'}
          icon={<QuorvelIcon name={icon} size={iconSize} />}
          id={scope}
          key={scope}
          label={formatMessage(labels[scope])}
          onPress={choose}
          selected={scope === chosen}
          {...chip}
          {...(chip.count &&
            browserProps({
              'aria-label': getAccessibilityLabel([formatMessage(labels[scope]), chip.count].join(THIN_SPACE)),
            }))}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 } });
