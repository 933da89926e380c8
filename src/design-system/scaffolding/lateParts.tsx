import { createElement, Suspense, use, useState, type ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';

import { LoadingOnTop } from './LoadingOnTop';

type Parts = Record<string, ComponentType>;

declare global {
  /** The bundler takes what several files share for loaded, and imports it without a look. */
  var loadSharedCode: (() => Promise<unknown>) | undefined;
}

const sheetToCome = (
  <View style={StyleSheet.compose(StyleSheet.absoluteFill, { justifyContent: 'center' })}>
    <LoadingOnTop />
  </View>
);

const loaders: (() => Promise<Parts>)[] = [];

/**
 * Components that a browser loads after the first screen. `babel.config.js` writes this into the `.late.ts` files; on
 * phones and in tests they simply hand the components on.
 *
 * @public
 */
export function lateParts(load: () => Promise<Parts>) {
  let parts: Parts | undefined;
  let loading: Promise<Parts> | undefined;
  const loadOnce = () =>
    (loading ??= Promise.resolve(globalThis.loadSharedCode?.())
      .then(load)
      .then((loaded) => (parts = loaded)));
  loaders.push(loadOnce);

  return (name: string) => {
    const Awaited = (props: object) => createElement(use(loadOnce())[name]!, props);
    return function LatePart(props: object) {
      // Whatever is drawn without a wait has to stay the same element.
      const [present] = useState(() => parts?.[name]);
      return present ? (
        createElement(present, props)
      ) : (
        <Suspense fallback={sheetToCome}>
          <Awaited {...props} />
        </Suspense>
      );
    };
  };
}

export const loadLateParts = () => Promise.all(loaders.map((load) => load()));
