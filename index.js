// Puts the page's address right before the router reads it.
import './src/platform/browser/pageAddress';
import 'expo-router/entry';

// A browser gets each screen as a file of its own. The first file also holds what the start needs: the layouts, which
// tell the router what lies beneath a link, and the screens that show at once.
require.context('./src/app', true, /^\.\/index|\/(_layout|home|landing|my|portal|scope)\.tsx$/);

/** The others follow while nobody waits for anything: they have to open without a connection too. */
async function loadScreens(screens) {
  // Safari doesn't tell when it is idle.
  const wait = globalThis.requestIdleCallback ?? setTimeout;
  for (const file of screens.keys()) {
    await new Promise((resolve) => wait(resolve));
    await screens(file);
  }
  performance.mark('screens loaded');
}

/** With poor reception a file may fail to load, which would end the app: it is asked for until it comes. */
function keepAsking(load) {
  return async (file) => {
    for (let pause = 500; ; pause = Math.min(2 * pause, 8000)) {
      try {
        return await load(file);
      } catch {
        await new Promise((resolve) => setTimeout(resolve, pause));
      }
    }
  };
}

if (process.env.EXPO_OS === 'web' && !__DEV__) {
  // Reads what is stored and asks for the fonts, while the router still works out its routes.
  require('./src/shell/Wrapper');
  globalThis.__loadBundleAsync = keepAsking(globalThis.__loadBundleAsync);
  const screens = require.context('./src/app', true, /\.tsx$/, 'lazy');
  addEventListener('load', () => setTimeout(() => void loadScreens(screens), 2000));
}
