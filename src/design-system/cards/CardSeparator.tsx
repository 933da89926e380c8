import { View } from 'react-native';

import { listStyles } from '../text/listStyles';

/** The room between the cards of a list. */
export const CardSeparator = () => <View style={listStyles.cardListSeparator} />;
