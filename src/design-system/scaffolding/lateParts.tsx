import { createElement, Suspense, use, useState, type ComponentType } from 'react';
import { Pressable, StyleSheet } from 'react-native';

import { useIsFirstPressOver } from '../sheets/useIsFirstPressOver';
import { LoadingOnTop } from './LoadingOnTop';

type LatePartProps = { onClose?: () => void };
type Parts = Record<string, ComponentType<LatePartProps>>;

declare global {
  /** The bundler takes what several files share for loaded, and imports it without a look. */
  var loadSharedCode: (() => Promise<unknown>) | undefined;
}

/** A press leaves the sheet, as one beside it will: phones have no Escape key. */
function SheetToCome({ onClose }: LatePartProps) {
  const takesPress = useIsFirstPressOver();
  return (
    <Pressable onPress={takesPress ? onClose : undefined} style={styles.sheetToCome} tabIndex={-1}>
      <LoadingOnTop />
    </Pressable>
  );
}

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
    const Awaited = (props: LatePartProps) => createElement(use(loadOnce())[name]!, props);
    return function LatePart(props: LatePartProps) {
      // Whatever is drawn without a wait has to stay the same element.
      const [present] = useState(() => parts?.[name]);
      return present ? (
        createElement(present, props)
      ) : (
        <Suspense fallback={<SheetToCome onClose={props.onClose} />}>
          <Awaited {...props} />
        </Suspense>
      );
    };
  };
}

export const loadLateParts = () => Promise.all(loaders.map((load) => load()));

const styles = StyleSheet.create({ sheetToCome: { ...StyleSheet.absoluteFill, justifyContent: 'center' } });
