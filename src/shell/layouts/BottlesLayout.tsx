import { Stack, type NativeStackHeaderProps } from 'expo-router';
import { useIntl } from 'react-intl';

import { getMeta } from '@/analytics/getMeta';
import { ModalScreenHeader } from '@/design-system/forms/ModalScreenHeader';
import { NextFrame } from '@/design-system/scaffolding/NextFrame';
import { useAppPathName } from '@/navigation/currentRoute/useAppPathName';
import { defineMessages } from '@/utils/defineMessages';

import { closableHeader } from './headers';
import { useOpenScreenParams } from './useOpenScreenParams';

const messages = defineMessages({
  acceptDelivery: { defaultMessage: 'Accept Delivery', id: 'oOH9hFD0' },
  addBottles: { defaultMessage: 'Add Bottles', id: 'z86ecbeZ' },
  bottleDetails: { defaultMessage: 'Bottle Details', id: '7NY1feBO' },
  bottleForms: { defaultMessage: 'Bottle Forms', id: '9qc/g59C' },
  consume: { defaultMessage: 'Consume', id: 'PmLzwK10' },
  editBottles: { defaultMessage: 'Edit Bottles', id: 'Td5x4AP6' },
  editPurchase: { defaultMessage: 'Edit Purchase', id: 'wHdzfgkC' },
  myBottles: { defaultMessage: 'My Bottles', id: 'tNcxjE2Q' },
  relocateBottles: { defaultMessage: 'Relocate Bottles', id: 'BDmZ9+WZ' },
});

type BottlesHeaderProps = Pick<NativeStackHeaderProps, 'options' | 'route'>;

function BottlesHeader({ options, route }: BottlesHeaderProps) {
  const pathName = useAppPathName();
  const { showBackButton } = (route.params ?? {}) as { showBackButton?: unknown };
  return (
    <ModalScreenHeader
      analyticsMeta={getMeta(pathName)}
      // Route params are strings, including those that a layout sets.
      showBackButton={showBackButton === 'true'}
      title={options.title}
    />
  );
}

const bottlesHeader = ({ options, route }: NativeStackHeaderProps) => <BottlesHeader options={options} route={route} />;

/** The bottles of one wine, and the forms that change them. Forms that ask before leaving set their own header. */
export function BottlesLayout() {
  const { formatMessage } = useIntl();
  const titled = (message: keyof typeof messages) => ({ title: formatMessage(messages[message]) });
  // If the app starts with a form, the list of bottles is mounted below it and needs the wine.
  const { wineId } = useOpenScreenParams();
  return (
    <Stack
      initialRouteName="index"
      screenLayout={({ children }) => <NextFrame>{children}</NextFrame>}
      screenOptions={{ ...titled('bottleForms'), header: bottlesHeader }}
    >
      <Stack.Screen name="acceptDelivery" options={{ ...titled('acceptDelivery'), header: closableHeader }} />
      <Stack.Screen name="addBottles" options={titled('addBottles')} />
      <Stack.Screen name="consumeBottles" options={titled('consume')} />
      <Stack.Screen name="editConsumedBottles" options={titled('bottleDetails')} />
      <Stack.Screen name="editBottles" options={titled('editBottles')} />
      <Stack.Screen name="editPurchase" initialParams={{ showBackButton: 'true' }} options={titled('editPurchase')} />
      <Stack.Screen name="bottleDetails" options={{ ...titled('bottleDetails'), header: closableHeader }} />
      <Stack.Screen name="index" initialParams={{ wineId }} options={titled('myBottles')} />
      <Stack.Screen name="relocateBottles" options={{ ...titled('relocateBottles'), header: closableHeader }} />
    </Stack>
  );
}
