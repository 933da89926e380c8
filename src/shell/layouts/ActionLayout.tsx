import { Stack, type NativeStackHeaderProps } from 'expo-router';
import { useIntl } from 'react-intl';

import { getMeta } from '@/analytics/getMeta';
import { CATEGORIES } from '@/constants/analytics';
import { ModalScreenHeader } from '@/design-system/forms/ModalScreenHeader';
import { ActionQueueScreenHeader } from '@/features/actionQueue/queue/ActionQueueScreenHeader';
import { opacityTransition } from '@/navigation/opacityTransition';
import { defineMessages } from '@/utils/defineMessages';
import { BulkEditModeProvider } from '@/widgets/selection/BulkEditModeProvider';

import { analyticsParams } from './initialParams';

const messages = defineMessages({ editBottles: { defaultMessage: 'Edit Bottles', id: 'Td5x4AP6' } });

const queueHeader = ({ options, route }: NativeStackHeaderProps) => (
  <ActionQueueScreenHeader analyticsMeta={getMeta(route.name)} title={options.title} />
);

/** Placeholder until the editor sets its own. */
const editorHeader = ({ options, route }: NativeStackHeaderProps) => (
  <ModalScreenHeader analyticsMeta={getMeta(route.name)} title={options.title} />
);

/** The searches for bottles to act on, and the queue that they fill. */
export function ActionLayout() {
  const { formatMessage } = useIntl();
  const title = formatMessage(messages.editBottles);
  const editor = { title, headerShown: true, header: editorHeader, ...opacityTransition };
  return (
    <BulkEditModeProvider>
      <Stack
        initialRouteName="addBottlesActionSearch"
        screenOptions={{ headerShown: false, headerShadowVisible: false }}
      >
        <Stack.Screen
          initialParams={analyticsParams({ label: 'Add Bottles', category: CATEGORIES.ADD_BOTTLES })}
          name="addBottlesActionSearch"
        />
        <Stack.Screen
          initialParams={analyticsParams({ label: 'Consume Bottles', category: CATEGORIES.CONSUME })}
          name="consumeBottlesActionSearch"
        />
        <Stack.Screen name="actionQueue" options={{ headerShown: true, header: queueHeader }} />
        <Stack.Screen initialParams={{ title: 'Edit Bottles' }} name="editQueueItems" options={editor} />
        <Stack.Screen name="editConsumeQueueBottles" options={editor} />
        <Stack.Screen name="relocateBottlesActionSearch" />
        <Stack.Screen name="acceptDeliveryActionSearch" />
      </Stack>
    </BulkEditModeProvider>
  );
}
