import type { NativeStackHeaderProps } from 'expo-router';

import { getMeta } from '@/analytics/getMeta';
import { ModalScreenHeader } from '@/design-system/forms/ModalScreenHeader';
import { ScreenHeader, SCREEN_TYPE } from '@/design-system/headers/ScreenHeader';

/** Back button and centred title. Tracks presses of the button. */
export const standardSubHeader = ({ options, route }: NativeStackHeaderProps) => (
  <ScreenHeader type={SCREEN_TYPE.SUB} title={options.title} analyticsMeta={getMeta(route.name)} />
);

export const plainSubHeader = ({ options }: NativeStackHeaderProps) => (
  <ScreenHeader type={SCREEN_TYPE.SUB} title={options.title} />
);

export const startAlignedSubHeader = ({ options }: NativeStackHeaderProps) => (
  <ScreenHeader type={SCREEN_TYPE.SUB} title={options.title} titleStyle={{ textAlign: 'auto' }} />
);

/** Tracks presses of the back button, like `standardSubHeader`. */
export const startAlignedStandardHeader = ({ options, route }: NativeStackHeaderProps) => (
  <ScreenHeader
    type={SCREEN_TYPE.SUB}
    title={options.title}
    titleStyle={{ textAlign: 'auto' }}
    analyticsMeta={getMeta(route.name)}
  />
);

/** For screens that can only be closed, and for forms until they set their own. */
export const closableHeader = ({ options }: NativeStackHeaderProps) => <ModalScreenHeader title={options.title} />;

/** The large title of a tab's first screen. */
export const sectionHeader = ({ options }: NativeStackHeaderProps) => (
  <ScreenHeader type={SCREEN_TYPE.SECTION} title={options.title} />
);

export const sectionHeaderWithoutRule = ({ options }: NativeStackHeaderProps) => (
  <ScreenHeader type={SCREEN_TYPE.SECTION} title={options.title} hideBottomBar />
);
