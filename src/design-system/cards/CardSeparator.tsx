import { View } from 'react-native';

import { listStyles } from '../text/listStyles';

export const CardSeparator = () => <View style={listStyles.cardListSeparator} />;
