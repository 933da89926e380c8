import { act, render, renderHook } from '@testing-library/react-native';
import { Suspense, use } from 'react';
import { Text, View } from 'react-native';

import {
  NonSerializablePropsProvider,
  useClaimedProps,
  useNonSerializablePropsContext,
} from './NonSerializablePropsProvider';

const wrapper = NonSerializablePropsProvider;

it('returns stored props only once', () => {
  const { result } = renderHook(useNonSerializablePropsContext, { wrapper });
  const { storeAddVintageProps, claimAddVintageProps } = result.current;
  const first = storeAddVintageProps({ iWine: 1 });
  const second = storeAddVintageProps({ iWine: 2 });

  expect(claimAddVintageProps(first)).toEqual({ iWine: 1 });
  expect(claimAddVintageProps(first)).toBeUndefined();
  expect(claimAddVintageProps(second)).toEqual({ iWine: 2 });
  expect(claimAddVintageProps(undefined)).toBeUndefined();
});

it('passes the props to one screen, even if React restarts its first render', async () => {
  const store = renderHook(useNonSerializablePropsContext, { wrapper });
  const id = store.result.current.storeAddVintageProps({ iWine: 1 });
  const { claimAddVintageProps } = store.result.current;
  const promise = Promise.resolve();

  function VintageScreen() {
    const props = useClaimedProps(claimAddVintageProps, id);
    use(promise);
    return <Text>{`For ${props?.iWine}`}</Text>;
  }
  const app = render(<View />);
  const open = (key: string) =>
    act(async () =>
      app.rerender(
        <View>
          <Suspense>
            <VintageScreen key={key} />
          </Suspense>
        </View>,
      ),
    );
  await open('first');
  expect(app.getByText('For 1')).toBeOnTheScreen();
  await open('second');
  expect(app.getByText('For undefined')).toBeOnTheScreen();
});

it('throws outside the provider', () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  expect(() => renderHook(useNonSerializablePropsContext)).toThrow('must be used within a PropStoreProvider');
});
