import createIconSetFromIcoMoon from '@expo/vector-icons/createIconSetFromIcoMoon';

import selection from './selection.json';

/** The app's icon font. `npm run icons` builds the file from the table; a name outside the table draws nothing. */
export const QuorvelIconSet = createIconSetFromIcoMoon(
  selection,
  'QuorvelIcons',
  require('@/assets/fonts/QuorvelIcons.ttf'),
);
