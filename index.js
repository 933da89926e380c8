// Puts the page's address right before the router reads it.
import './src/platform/browser/pageAddress';
import 'expo-router/entry';

// A browser gets each screen as a file of its own. The first file also holds what the start needs: the layouts, which
// tell the router what lies beneath a link, and the screens that show at once.
require.context('./src/app', true, /^\.\/index|\/(_layout|home|landing|my|portal|scope)\.tsx$/);

/** Members soon go to these. */
const NEXT =
  /\/(detailsRedesign|addBottles|consumeBottles|addTastingNote|whatDidYouThinkSheet|activityLanding|actionQueue|tastingNoteComments)\.tsx$/;

/** The others follow while nobody waits for anything: they have to open without a connection too. */
async function loadScreens(screens) {
  const files = screens.keys();
  // Safari doesn't tell when it is idle.
  const wait = globalThis.requestIdleCallback ?? setTimeout;
  for (const file of new Set([...files.filter((name) => NEXT.test(name)), ...files])) {
    await new Promise((resolve) => wait(resolve));
    await screens(file);
  }
  performance.mark('screens loaded');
}

/** With poor reception a file may fail to load, which would end the app: it is asked for until it comes. */
async function loadFile(load, file) {
  for (let pause = 500; ; pause = Math.min(2 * pause, 8000)) {
    try {
      return await load(file);
    } catch {
      await new Promise((resolve) => setTimeout(resolve, pause));
    }
  }
}

/** What the other screens share is a file of its own. It comes before the first of them, if the page hasn't loaded it. */
function loadSharedFirst(load) {
  let shared;
  return async (file) => {
    await (shared ??= globalThis.sharedCode && loadFile(load, globalThis.sharedCode));
    return loadFile(load, file);
  };
}

function whenShown(callback) {
  const observer = new PerformanceObserver((marks) => {
    if (!marks.getEntriesByName('splash screen hidden').length) return;
    observer.disconnect();
    callback();
  });
  observer.observe({ type: 'mark', buffered: true });
}

if (process.env.EXPO_OS === 'web' && !__DEV__) {
  // Reads what is stored and asks for the fonts, while the router still works out its routes.
  require('./src/shell/Wrapper');
  globalThis.__loadBundleAsync = loadSharedFirst(globalThis.__loadBundleAsync);
  // The router leaves a page blank until its file has come, and takes no other sign from a layout then.
  require('expo-router/build/views/SuspenseFallback').SuspenseFallback =
    require('./src/shell/ScreenToCome').ScreenToCome;
  const screens = require.context('./src/app', true, /\.tsx$/, 'lazy');
  whenShown(() => void loadScreens(screens));
}
