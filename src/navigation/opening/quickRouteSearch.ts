// Internal to the router: there is no public API for this.
import * as routerInternals from 'expo-router/build/fork/getStateFromPath';

type Request = Parameters<typeof routerInternals.getStateFromPath>;
type Routes = NonNullable<Request[1]>['screens'];
type Route = { path?: string; screens?: Routes };

/** Omits the routes with a segment that isn't in the path. Groups and dynamic segments match any path. */
export function narrowRoutes(routes: Routes, path: string): Routes {
  const kept = Object.entries(routes).flatMap(([name, entry]) => {
    const route: Route = typeof entry === 'object' ? entry : { path: entry };
    const segments = (route.path ?? '').split('/').filter((segment) => /^[^(:*]/.test(segment));
    if (!segments.every((segment) => path.includes(segment))) return [];
    if (!route.screens) return [[name, entry]];
    const screens = narrowRoutes(route.screens, path);
    if (Object.keys(screens).length) return [[name, { ...route, screens }]];
    // A path can end at a navigator, but not at a group.
    return segments.length ? [[name, entry]] : [];
  });
  return Object.fromEntries(kept) as Routes;
}

/**
 * For each screen that opens, the router computes the patterns of all routes, which takes low-end phones longer than
 * rendering some screens. This passes it only the routes that may match.
 */
export function speedUpRouteSearch() {
  const { getStateFromPath } = routerInternals;
  Object.assign(routerInternals, {
    getStateFromPath: (path: Request[0], options: Request[1], segments: Request[2]) =>
      getStateFromPath(path, options && { ...options, screens: narrowRoutes(options.screens, path) }, segments),
  });
}
