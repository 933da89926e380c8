import { useRouter, withLayoutContext } from 'expo-router';
import {
  StackActions,
  useNavigationBuilder,
  type DefaultNavigatorOptions,
  type ParamListBase,
  type StackRouterOptions,
} from 'expo-router/react-navigation';
import { Component, type JSX } from 'react';
import { StyleSheet, View } from 'react-native';

import { Sheet, type SheetOptions } from '@/design-system/sheets/Sheet';
import { Overlay } from '@/platform/elements/overlay';

import { SheetRouter, type SheetState } from './SheetRouter';

type None = Record<never, never>;
type Route = SheetState['routes'][number];
type Descriptor = { options: SheetOptions; render: () => JSX.Element };
type Layer = { route: Route; descriptor: Descriptor; leaving: boolean };

type LayersProps = {
  /** Name of the route that holds the pages; every other route is a sheet. */
  pages?: string;
  routes: readonly Route[];
  descriptors: Record<string, Descriptor>;
  onClose: (route: Route) => void;
  /** Goes back within the sheet, or closes it if it shows its first screen. */
  onLeave: () => void;
};

/** Renders the routes on top of each other. A sheet whose route was removed stays until it has slid away. */
class Layers extends Component<LayersProps, { layers: Layer[] }> {
  state = { layers: [] as Layer[] };

  static getDerivedStateFromProps({ pages, routes, descriptors }: LayersProps, { layers }: { layers: Layer[] }) {
    const shown = routes.map((route) => ({ route, descriptor: descriptors[route.key]!, leaving: false }));
    const removed = layers.filter(({ route }) => route.name !== pages && !routes.some(({ key }) => key === route.key));
    return { layers: [...shown, ...removed.map((layer) => ({ ...layer, leaving: true }))] };
  }

  private forget(route: Route) {
    this.setState(({ layers }) => ({ layers: layers.filter((layer) => layer.route.key !== route.key) }));
  }

  render() {
    const { pages, routes, onClose, onLeave } = this.props;
    return this.state.layers.map(({ route, descriptor, leaving }) =>
      route.name === pages ? (
        <View
          key={route.key}
          style={StyleSheet.absoluteFill}
          aria-hidden={route.key !== routes.at(-1)?.key}
          // Otherwise each sheet would move the native views of the pages to another parent.
          collapsable={false}
        >
          {descriptor.render()}
        </View>
      ) : (
        <Overlay isLeaving={leaving} key={route.key} onLeave={() => !leaving && onLeave()}>
          <Sheet
            options={descriptor.options}
            leaving={leaving}
            isCovered={!leaving && route.key !== routes.at(-1)?.key}
            onClose={() => onClose(route)}
            onExited={() => this.forget(route)}
          >
            {descriptor.render()}
          </Sheet>
        </Overlay>
      ),
    );
  }
}

type SheetNavigatorProps = StackRouterOptions &
  DefaultNavigatorOptions<ParamListBase, string | undefined, SheetState, SheetOptions, None, unknown>;

function SheetNavigator(props: SheetNavigatorProps) {
  const { state, descriptors, navigation, NavigationContent } = useNavigationBuilder<
    SheetState,
    StackRouterOptions,
    None,
    SheetOptions,
    None
  >(SheetRouter, props);
  const router = useRouter();
  const close = ({ key }: Route) => navigation.dispatch({ ...StackActions.pop(), source: key, target: state.key });

  return (
    <NavigationContent>
      <Layers
        pages={props.initialRouteName}
        routes={state.routes}
        descriptors={descriptors}
        onClose={close}
        onLeave={router.back}
      />
    </NavigationContent>
  );
}

/** The initial route holds the pages; every other route opens as a bottom sheet over them. */
export const BottomSheetLayout = withLayoutContext<SheetOptions, typeof SheetNavigator, SheetState, None>(
  SheetNavigator,
);
