import { View } from 'react-native';

import { testActionQueueScreen } from '@/constants/testIds';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { oneOf, withDefault } from '@/navigation/routeParams/rules';
import { withRouteParams } from '@/navigation/routeParams/withRouteParams';

import { AddBottleActionQueueScreen } from './AddBottleActionQueueScreen';
import { ConsumeBottlesActionQueueScreen } from './ConsumeBottlesActionQueueScreen';

const FLOWS = ['addBottles', 'consumeBottles'] as const;

function Queue({ flow }: { flow: (typeof FLOWS)[number] }) {
  const styles = getStyles(useCustomTheme());
  return (
    <View style={styles.screen} testID={testActionQueueScreen}>
      {flow === 'addBottles' ? <AddBottleActionQueueScreen /> : <ConsumeBottlesActionQueueScreen />}
    </View>
  );
}

export const ActionQueueScreen = withRouteParams({ flow: withDefault(oneOf(FLOWS), 'addBottles') }, Queue);

const getStyles = themed(({ colors }) => ({ screen: { backgroundColor: colors.background, flex: 1 } }));
