import { useState } from 'react';
import { Keyboard, View } from 'react-native';

import { getMeta } from '@/analytics/getMeta';
import { useMixpanel } from '@/analytics/MixpanelProvider';
import { ACTIONS, CATEGORIES, ENTITY, EVENTS } from '@/constants/analytics';
import { ROUTES } from '@/constants/routes';
import { AppbarHeader } from '@/design-system/headers/AppbarHeader';
import { SPACER_WIDTH } from '@/design-system/headers/ScreenHeader';
import { ScreenHeaderTitle } from '@/design-system/headers/ScreenHeaderTitle';
import { SearchInput } from '@/design-system/inputs/SearchInput';
import { KeyboardDismiss } from '@/design-system/keyboard/KeyboardDismiss';
import { BackButton } from '@/design-system/pressables/BackButton';
import { containerStyles } from '@/design-system/text/containerStyles';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useAppPathName } from '@/navigation/currentRoute/useAppPathName';

const searchMeta = { category: CATEGORIES.SEARCH, label: 'MyActivitiesSearchHeader' };

type ProfileSearchHeaderProps = {
  title?: string;
  placeholder: string;
  /** Called on every change, without a debounce. */
  onChangeQuery: (query: string) => void;
  /** Can run twice for one submit. */
  onSubmitEditing?: () => void;
  disabled?: boolean;
};

/** Header with a search field, for one member's activities or connections. */
export function ProfileSearchHeader({
  title,
  placeholder,
  onChangeQuery,
  onSubmitEditing,
  disabled = false,
}: ProfileSearchHeaderProps) {
  const styles = getStyles(useCustomTheme());
  const { track } = useMixpanel();
  const pathName = useAppPathName();
  const [text, setText] = useState('');

  const change = (input: string) => {
    setText(input);
    onChangeQuery(input);
  };

  const clear = () => {
    Keyboard.dismiss();
    track(EVENTS.PRESS_CLEAR_SEARCH, {
      ...searchMeta,
      entity: ENTITY.BUTTON,
      action: ACTIONS.PRESS,
      type: 'clear search text',
    });
    change('');
  };

  const reportFocus = () =>
    track(EVENTS.TEXT_INPUT_FOCUS, {
      ...searchMeta,
      action: ACTIONS.FOCUS,
      entity: ENTITY.TEXT_INPUT,
      screen_name: ROUTES.SEARCH_STACK,
    });

  return (
    <KeyboardDismiss>
      <AppbarHeader accessible={false} style={styles.header}>
        <View style={styles.row}>
          <BackButton analyticsMeta={getMeta(pathName)} size={28} />
          <ScreenHeaderTitle title={title} />
          <View style={styles.spacer} />
        </View>
        <SearchInput
          analyticsMeta={{ screen_name: pathName }}
          disabled={disabled}
          onChangeText={change}
          onClearPress={clear}
          onEndEditing={onSubmitEditing}
          onFocus={reportFocus}
          onSubmitEditing={onSubmitEditing}
          placeholder={placeholder}
          value={text}
        />
      </AppbarHeader>
    </KeyboardDismiss>
  );
}

const getStyles = themed(({ colors, spacing }) => ({
  header: {
    alignItems: 'stretch',
    backgroundColor: colors.white,
    borderBottomColor: colors.outline,
    borderBottomWidth: spacing.hairline,
    flexDirection: 'column',
    height: 120,
    paddingHorizontal: spacing.large,
  },
  // Keeps the title at the same position as on screens without a search.
  row: {
    alignItems: 'center',
    flexDirection: 'row',
    justifyContent: 'space-between',
    minHeight: containerStyles.screenHeader.height,
  },
  // The back button extends into the bar's padding by the same amount.
  spacer: { marginRight: -spacing.base, width: SPACER_WIDTH },
}));
