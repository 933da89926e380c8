import type { ReactNode } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';

import type { AnalyticsMeta } from '@/analytics/AnalyticsMeta';
import { testScreenHeaderBackButton } from '@/constants/testIds';

import { getIconButtonSize } from '../icons/iconSizes';
import { BackButton } from '../pressables/BackButton';
import { KeyboardDismiss } from '../keyboard/KeyboardDismiss';
import { containerStyles } from '../text/containerStyles';
import type { TextProps } from '../text/Text';
import { themed } from '../theme/themed';
import { useCustomTheme } from '../theme/useCustomTheme';
import { AppbarHeader } from './AppbarHeader';
import { ScreenHeaderTitle } from './ScreenHeaderTitle';

export const SCREEN_TYPE = { SECTION: 'section', SUB: 'sub' } as const;

const BACK_BUTTON_SIZE = 28;

/** As wide as the back button, to keep a centred title in the middle of the bar. */
export const SPACER_WIDTH = getIconButtonSize(BACK_BUTTON_SIZE);

export type ScreenHeaderProps = {
  /** `section` for the first screen of a tab, `sub` for screens that are opened from another. */
  type?: (typeof SCREEN_TYPE)[keyof typeof SCREEN_TYPE];
  title?: string;
  titleStyle?: TextProps['style'];
  /** Replaces the title. */
  titleComponent?: ReactNode;
  rightActions?: ReactNode;
  /** Replaces everything in the bar. */
  customElement?: ReactNode;
  analyticsMeta?: AnalyticsMeta;
  /** Runs instead of going back. */
  backOverride?: () => void;
  backButtonTestID?: string;
  hideBottomBar?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
};

export function ScreenHeader({
  type = SCREEN_TYPE.SECTION,
  title,
  titleStyle,
  titleComponent,
  rightActions,
  customElement,
  analyticsMeta,
  backOverride,
  backButtonTestID = testScreenHeaderBackButton,
  hideBottomBar,
  containerStyle,
}: ScreenHeaderProps) {
  const styles = getStyles(useCustomTheme());
  const isSub = type === SCREEN_TYPE.SUB;

  const content = (
    <>
      {isSub && (
        <BackButton
          analyticsMeta={analyticsMeta}
          onPress={backOverride}
          size={BACK_BUTTON_SIZE}
          testID={backButtonTestID}
        />
      )}
      {titleComponent ?? <ScreenHeaderTitle isSection={!isSub} title={title} titleStyle={titleStyle} />}
      {rightActions ? <View style={styles.actions}>{rightActions}</View> : isSub && <View style={styles.spacer} />}
    </>
  );

  return (
    <KeyboardDismiss>
      <AppbarHeader
        accessible={false}
        style={[
          styles.bar,
          hideBottomBar && styles.withoutRule,
          containerStyles.screenHeader,
          containerStyles.horizontalPadding,
          containerStyle,
        ]}
      >
        {customElement ?? content}
      </AppbarHeader>
    </KeyboardDismiss>
  );
}

const getStyles = themed(({ colors, spacing }) => ({
  bar: {
    borderBottomColor: colors.outline,
    borderBottomWidth: spacing.hairline,
    justifyContent: 'space-between',
  },
  withoutRule: { borderBottomColor: colors.white },
  actions: { flexDirection: 'row', justifyContent: 'flex-end' },
  // The back button extends into the bar's padding by as much.
  spacer: { marginRight: -spacing.base, width: SPACER_WIDTH },
}));
