import { View } from 'react-native';

import { withConfirmationModal } from '@/design-system/dialogs/ConfirmationModalProvider';
import { HeroButtons } from '@/design-system/dialogs/HeroButtons';
import { HeroMessage } from '@/design-system/dialogs/HeroMessage';
import { SheetScrollView } from '@/design-system/sheets/SheetScrollView';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useScreenTitle } from '@/navigation/currentRoute/useScreenTitle';
import { resolveAppPath } from '@/navigation/links/resolveAppPath';
import { useOpenLink } from '@/navigation/links/useOpenLink';
import { useGoBack } from '@/navigation/opening/useGoBack';
import type { ReadParams } from '@/navigation/routeParams/readRouteParams';
import { json, optional, text, type ParamRule } from '@/navigation/routeParams/rules';
import { withRouteParams } from '@/navigation/routeParams/withRouteParams';

import { serializeParams } from './serializeParams';

/** The sheet has closed by then. */
const OPEN_DELAY_MS = 200;

/** Restricted to routes of the app, because anybody can create a link that opens the prompt. */
const routePath: ParamRule<string> = {
  read: (path) => (resolveAppPath(path) ? path : undefined),
  message: 'must be a route of the app',
};

const routeParams = {
  title: text,
  description: optional(text),
  confirmScreen: routePath,
  confirmScreenParams: optional(json<Record<string, unknown>>((params) => !Array.isArray(params))),
  confirmLabel: optional(text),
  cancelLabel: optional(text),
};

type Target = Pick<ReadParams<typeof routeParams>, 'confirmScreen' | 'confirmScreenParams'>;

/** Builds a URL like that of a link, so that the screen can't receive anything that a link couldn't pass. */
function getPath({ confirmScreen, confirmScreenParams }: Target) {
  const query = new URLSearchParams();
  for (const [name, value] of Object.entries(serializeParams(confirmScreenParams) ?? {})) {
    query.append(name, String(value));
  }
  return `${confirmScreen}${confirmScreen.includes('?') ? '&' : '?'}${query}`;
}

function Prompt({ title, description, confirmLabel, cancelLabel, ...target }: ReadParams<typeof routeParams>) {
  const styles = getStyles(useCustomTheme());
  const openLink = useOpenLink();
  const goBack = useGoBack();
  useScreenTitle(title);

  const handleConfirm = () => {
    goBack();
    setTimeout(() => openLink(getPath(target)), OPEN_DELAY_MS);
  };

  const buttons = [
    { label: confirmLabel, accessibilityLabel: confirmLabel ?? 'confirm', onPress: handleConfirm },
    { label: cancelLabel, accessibilityLabel: cancelLabel ?? 'cancel', onPress: goBack, mode: 'outlined' as const },
  ];
  return (
    <View style={styles.sheet}>
      <SheetScrollView hasBottomInset>
        <HeroMessage
          buttons={<HeroButtons buttons={buttons} />}
          message={description}
          style={styles.message}
          title={title}
        />
      </SheetScrollView>
    </View>
  );
}

/** Asks a question, and opens the screen from its params if the member confirms. */
export const BottomSheetPrompt = withRouteParams(routeParams, Prompt);

export const BottomSheetPromptWithModal = withConfirmationModal(BottomSheetPrompt);

const getStyles = themed(({ spacing }) => ({
  sheet: { flex: 1 },
  message: { backgroundColor: 'transparent', paddingVertical: spacing.large },
}));
