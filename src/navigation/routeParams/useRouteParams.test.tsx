import { act, screen } from '@testing-library/react-native';
import { router, Stack } from 'expo-router';
import { renderRouter } from 'expo-router/testing-library';
import { useEffect } from 'react';
import { Text } from 'react-native';

import { useOpenRoute, type OpenRoute } from '../opening/openRoute';
import { json, text } from './rules';
import { useRouteParams } from './useRouteParams';

jest.unmock('@/navigation/opening/openRoute');

let openRoute: OpenRoute;

function Root() {
  const open = useOpenRoute();
  useEffect(() => {
    openRoute = open;
  }, [open]);
  return <Stack />;
}

const Form = () => <Text>{JSON.stringify(useRouteParams({ term: text, note: json() }))}</Text>;

it.each(['100%', '50%20off', '%22', 'a&b=c', '#1 + 2?', '"quoted"', '🍷 Ætna\n\\', '[1,"%5B"]'])(
  'passes %j on unchanged',
  (term) => {
    renderRouter({ _layout: Root, home: () => null, form: Form, help: () => null }, { initialUrl: '/home' });
    const sent = { term, note: { words: term } };
    const open = () => act(() => openRoute('form', { term, note: JSON.stringify(sent.note) }));
    const expectSent = () => expect(screen.getByText(JSON.stringify(sent))).toBeOnTheScreen();

    open();
    expectSent();
    act(() => router.push('/help'));
    open();
    expectSent();
  },
);
