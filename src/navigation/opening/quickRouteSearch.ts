// A part of the router's own, for want of a public way.
import * as addresses from 'expo-router/build/fork/getStateFromPath';

const { getStateFromPath } = addresses;
type Request = Parameters<typeof getStateFromPath>;
type Routes = NonNullable<Request[1]>['screens'];
/** What an address leaves for the routes below. Below a variable part, all may follow. */
type Rest = readonly string[] | 'any';

const split = (path: string) => path.split('/').filter(Boolean);
const isGroup = (part: string) => /^\(.*\)$/.test(part);

/** Gives nothing when the address leads elsewhere. */
function follow(pattern: string, address: Rest): Rest | undefined {
  let rest = address;
  for (const part of split(pattern)) {
    if (rest === 'any' || /^[:*]/.test(part)) return 'any';
    if (part === rest[0]) rest = rest.slice(1);
    else if (!isGroup(part)) return undefined;
  }
  return rest;
}

function narrow(routes: Routes, address: Rest): Routes {
  const kept = Object.entries(routes).flatMap(([name, route]) => {
    const rest = follow((typeof route === 'string' ? route : route?.path) ?? '', address);
    if (!rest) return [];
    const screens = typeof route === 'object' && route.screens && narrow(route.screens, rest);
    if (screens && Object.keys(screens).length) return [[name, { ...route, screens }]];
    return rest === 'any' || !rest.length ? [[name, route]] : [];
  });
  return Object.fromEntries(kept) as Routes;
}

/** Reads an address as the router does. */
function findPath(address: string) {
  try {
    return new URL(address, 'file:').pathname;
  } catch {
    return '';
  }
}

/** The routes to which the address can lead. */
export function narrowRoutes(routes: Routes, address: string): Routes {
  const parts = split(findPath(address));
  return parts.length ? narrow(routes, parts) : routes;
}

/**
 * For each screen that opens, the router works out the patterns of all the app's routes, which takes cheap phones longer
 * than many a screen. It gets only those that can be meant.
 */
export function speedUpRouteSearch() {
  // Served from a folder, addresses begin with it: the router alone takes that off.
  if (process.env.EXPO_BASE_URL) return;
  Object.assign(addresses, {
    getStateFromPath: (path: Request[0], options: Request[1], segments: Request[2]) =>
      getStateFromPath(
        path,
        options?.screens ? { ...options, screens: narrowRoutes(options.screens, path) } : options,
        segments,
      ),
  });
}
