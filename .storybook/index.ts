import AsyncStorage from '@react-native-async-storage/async-storage';

import { view } from './storybook.requires';

/** The whole catalogue. Reopens the story that was shown last. */
export const storybookUIRoot = view.getStorybookUI({ storage: AsyncStorage });

export default storybookUIRoot;
