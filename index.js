import { ctx as screens } from 'expo-router/_ctx';
import 'expo-router/entry';

// A browser gets each screen as a file of its own. The first file also holds what the start needs: the layouts, which
// tell the router what lies beneath a link, and the screens that show at once.
require.context('./src/app', true, /^\.\/index|\/(_layout|home|landing|my|portal)\.tsx$/);

/** The others follow while nobody waits for anything: they have to open without a connection too. */
async function loadScreens() {
  for (const file of screens.keys()) {
    await new Promise((resolve) => requestIdleCallback(resolve));
    await screens(file);
  }
  performance.mark('screens loaded');
}

if (process.env.EXPO_OS === 'web' && !__DEV__) {
  // One that fails to load is asked for again when it opens.
  addEventListener('load', () => setTimeout(() => loadScreens().catch(() => {}), 2000));
}
