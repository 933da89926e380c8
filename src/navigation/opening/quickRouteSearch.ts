// Internal to the router: there is no public API for this.
import * as routerInternals from 'expo-router/build/fork/getStateFromPath';

const { getStateFromPath } = routerInternals;
type Request = Parameters<typeof getStateFromPath>;
type Routes = NonNullable<Request[1]>['screens'];
/** Segments of a path that are left for nested routes. After a dynamic segment, any may follow. */
type Rest = readonly string[] | 'any';

const split = (path: string) => path.split('/').filter(Boolean);
const isGroup = (part: string) => /^\(.*\)$/.test(part);

function follow(pattern: string, path: Rest): Rest | undefined {
  let rest = path;
  for (const part of split(pattern)) {
    if (rest === 'any' || /^[:*]/.test(part)) return 'any';
    if (part === rest[0]) rest = rest.slice(1);
    else if (!isGroup(part)) return undefined;
  }
  return rest;
}

function narrow(routes: Routes, path: Rest): Routes {
  const kept = Object.entries(routes).flatMap(([name, route]) => {
    const rest = follow((typeof route === 'string' ? route : route?.path) ?? '', path);
    if (!rest) return [];
    const screens = typeof route === 'object' && route.screens && narrow(route.screens, rest);
    if (screens && Object.keys(screens).length) return [[name, { ...route, screens }]];
    return rest === 'any' || !rest.length ? [[name, route]] : [];
  });
  return Object.fromEntries(kept) as Routes;
}

/** Parses a URL like the router. */
function findPath(path: string) {
  try {
    return new URL(path, 'file:').pathname;
  } catch {
    return '';
  }
}

export function narrowRoutes(routes: Routes, path: string): Routes {
  const parts = split(findPath(path));
  return parts.length ? narrow(routes, parts) : routes;
}

/**
 * For each screen that opens, the router computes the patterns of all routes, which takes low-end phones longer than
 * rendering some screens. This passes it only the routes that may match.
 */
export function speedUpRouteSearch() {
  // When the app is served from a subfolder, URLs start with it, and only the router strips it.
  if (process.env.EXPO_BASE_URL) return;
  Object.assign(routerInternals, {
    getStateFromPath: (path: Request[0], options: Request[1], segments: Request[2]) =>
      getStateFromPath(
        path,
        options?.screens ? { ...options, screens: narrowRoutes(options.screens, path) } : options,
        segments,
      ),
  });
}
