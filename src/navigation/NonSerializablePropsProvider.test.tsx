import { renderHook } from '@testing-library/react-native';
import { StrictMode, useState } from 'react';

import { NonSerializablePropsProvider, useNonSerializablePropsContext } from './NonSerializablePropsProvider';

let mockId = 0;
jest.mock('@/platform/uuid', () => ({ generateUUID: () => `id ${(mockId += 1)}` }));

const wrapper = NonSerializablePropsProvider;

it('hands each record out once', () => {
  const { result } = renderHook(useNonSerializablePropsContext, { wrapper });
  const { storeAddVintageProps, claimAddVintageProps } = result.current;
  const first = storeAddVintageProps({ iWine: 1 });
  const second = storeAddVintageProps({ iWine: 2 });

  expect(claimAddVintageProps(first)).toEqual({ iWine: 1 });
  expect(claimAddVintageProps(first)).toBeUndefined();
  expect(claimAddVintageProps(second)).toEqual({ iWine: 2 });
  expect(claimAddVintageProps(undefined)).toBeUndefined();
});

it('gives the record to a screen that is drawn twice', () => {
  const store = renderHook(useNonSerializablePropsContext, { wrapper });
  const id = store.result.current.storeAddVintageProps({ iWine: 1 });
  const { claimAddVintageProps } = store.result.current;

  const { result } = renderHook(() => useState(() => claimAddVintageProps(id))[0], { wrapper: StrictMode });
  expect(result.current).toEqual({ iWine: 1 });
});

it('refuses to work outside the provider', () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  expect(() => renderHook(useNonSerializablePropsContext)).toThrow('must be used within a PropStoreProvider');
});
