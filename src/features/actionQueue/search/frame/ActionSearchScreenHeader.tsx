import { useRef, useState, type ReactNode } from 'react';
import { Keyboard, View } from 'react-native';
import { useIntl } from 'react-intl';

import type { AnalyticsMeta } from '@/analytics/AnalyticsMeta';
import { useMixpanel } from '@/analytics/MixpanelProvider';
import { ACCESSIBILITY_LABELS } from '@/constants/accessibilityLabels';
import { ACTIONS, CATEGORIES, ENTITY, EVENTS } from '@/constants/analytics';
import { ROUTES } from '@/constants/routes';
import { Button } from '@/design-system/buttons/Button';
import { AppbarHeader } from '@/design-system/headers/AppbarHeader';
import { SearchInput } from '@/design-system/inputs/SearchInput';
import { IconButton } from '@/design-system/pressables/IconButton';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useScreenBackKey } from '@/navigation/currentRoute/useScreenBackKey';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { getIsTabletDevice } from '@/platform/deviceType';
import { softKeyboard } from '@/platform/softKeyboard';
import { defineMessages } from '@/utils/defineMessages';
import type { ActionSearchFlow } from '@/widgets/search/actionSearches/actionSearchFlows';

const messages = defineMessages({ cancel: { defaultMessage: 'Cancel', id: '47FYwba+' } });

const CAMERA_LABEL = 'camera search';

const HEIGHT_AT_REST = 110;
const HEIGHT = 58;

/** Larger text would leave too little space for the field. */
const TEXT_SCALE = 1.5;

type Part = 'field' | 'cancel';

/** Whether the field or its cancel button has the focus. */
function useSearchFocus() {
  const [isFocused, setIsFocused] = useState(false);
  const focused = useRef<Part>(undefined);
  return {
    isFocused,
    focus(part: Part) {
      focused.current = part;
      setIsFocused(true);
    },
    blur(part: Part) {
      if (focused.current === part) focused.current = undefined;
      // The header grows and moves everything below it, so a press has to end first.
      softKeyboard.afterPress(() => setIsFocused(!!focused.current));
    },
  };
}

type ActionSearchScreenHeaderProps = {
  screenTitle: string;
  placeholder: string;
  query: string;
  flow: ActionSearchFlow;
  analyticsMeta?: AnalyticsMeta;
  keyboardAccessory?: ReactNode;
  loadingAutocomplete?: boolean;
  shouldAutofocusInput?: boolean;
  onChange: (text: string) => void;
  onClear: () => void;
  onClose: () => void;
  onSubmit: (text: string) => void;
};

/** Shows the title only while the field is empty and not focused. */
export function ActionSearchScreenHeader({
  screenTitle,
  placeholder,
  query,
  flow,
  analyticsMeta = {},
  keyboardAccessory,
  loadingAutocomplete = false,
  shouldAutofocusInput = false,
  onChange,
  onClear,
  onClose,
  onSubmit,
}: ActionSearchScreenHeaderProps) {
  const { formatMessage } = useIntl();
  const styles = getStyles(useCustomTheme());
  const { track } = useMixpanel();
  const openRoute = useOpenRoute();
  const { isFocused, focus, blur } = useSearchFocus();
  const isAtRest = !query && !isFocused;

  const openCamera = () => {
    Keyboard.dismiss();
    openRoute(ROUTES.ACTION_SEARCH_CAMERA, { flow });
  };

  const close = () => {
    track(EVENTS.PRESS_CLOSE, { ...analyticsMeta, component_name: 'ActionSearchScreenHeader', label: 'X' });
    onClose();
  };

  const clear = (event: string, details: AnalyticsMeta) => {
    const press = { category: CATEGORIES.SEARCH, entity: ENTITY.BUTTON, action: ACTIONS.PRESS };
    track(event, { ...analyticsMeta, ...press, ...details });
    onClear();
    Keyboard.dismiss();
  };

  const cancel = () => {
    clear(EVENTS.PRESS_CANCEL, { label: 'Cancel' });
    blur('cancel');
  };
  useScreenBackKey(query ? cancel : undefined);

  return (
    <AppbarHeader accessible={false} style={[styles.header, { height: isAtRest ? HEIGHT_AT_REST : HEIGHT }]}>
      {/* Same element with and without the title: otherwise the field would remount and lose the focus. */}
      <View style={styles.column}>
        {isAtRest && (
          <View style={styles.row}>
            <Text
              accessibilityRole="header"
              maxFontSizeMultiplier={TEXT_SCALE}
              numberOfLines={1}
              style={styles.title}
              variant="headlineMedium"
            >
              {screenTitle}
            </Text>
            <IconButton accessibilityLabel={CAMERA_LABEL} name="Camera" onPress={openCamera} size={28} />
            <IconButton
              accessibilityLabel={ACCESSIBILITY_LABELS.GO_BACK}
              isTrailing
              name="X"
              onPress={close}
              size={24}
            />
          </View>
        )}
        <View style={styles.row}>
          <SearchInput
            analyticsMeta={analyticsMeta}
            autoFocus={shouldAutofocusInput}
            containerStyle={styles.field}
            keyboardAccessory={query ? null : keyboardAccessory}
            loading={loadingAutocomplete}
            maxFontSizeMultiplier={TEXT_SCALE}
            onBlur={() => blur('field')}
            onChangeText={onChange}
            onClearPress={() => clear(EVENTS.PRESS_CLEAR_SEARCH, { label: query, type: 'clear search text' })}
            onEndEditing={() => Keyboard.dismiss()}
            onFocus={() => focus('field')}
            onSubmitEditing={({ nativeEvent }) => {
              Keyboard.dismiss();
              onSubmit(nativeEvent.text);
            }}
            placeholder={placeholder}
            returnKeyType="search"
            value={query}
          />
          {!isAtRest && (
            <View onBlur={() => blur('cancel')} onFocus={() => focus('cancel')} style={styles.cancel}>
              <Button
                compact
                label={formatMessage(messages.cancel)}
                maxFontSizeMultiplier={TEXT_SCALE}
                mode="text"
                onPress={cancel}
                size={getIsTabletDevice() ? 'md' : 'lg'}
              />
            </View>
          )}
        </View>
      </View>
    </AppbarHeader>
  );
}

const getStyles = themed(({ colors, spacing }) => ({
  header: {
    backgroundColor: colors.white,
    borderBottomColor: colors.outline,
    borderBottomWidth: spacing.hairline,
    paddingHorizontal: spacing.large,
  },
  column: { flex: 1 },
  row: { alignItems: 'center', flexDirection: 'row' },
  title: { flex: 1 },
  field: { flex: 1, width: 'auto' },
  // Aligns the label, not the touch target, with the content.
  cancel: { marginRight: -spacing.large },
}));
