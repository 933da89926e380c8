import { withMainActivity, type ConfigPlugin } from 'expo/config-plugins';

const NEXT_LINE = '    super.onCreate(';

const USE_SYSTEM_ANIMATION = `    // Android 12 and 13 can't hand over the splash screen to an app that was left while it started.
    if (Build.VERSION.SDK_INT in Build.VERSION_CODES.S..Build.VERSION_CODES.TIRAMISU) {
      splashScreen.clearOnExitAnimationListener()
    }
`;

/** Leaves it to Android 12 and 13 to hide the splash screen. Expo's own animation made apps crash or stay behind it. */
const withSplashScreenExit: ConfigPlugin = (config) =>
  withMainActivity(config, ({ modResults, ...rest }) => {
    const { contents } = modResults;
    if (contents.includes(USE_SYSTEM_ANIMATION)) return { ...rest, modResults };
    if (!contents.includes(NEXT_LINE)) throw new Error(`MainActivity has no "${NEXT_LINE.trim()}" any more.`);
    return {
      ...rest,
      modResults: { ...modResults, contents: contents.replace(NEXT_LINE, USE_SYSTEM_ANIMATION + NEXT_LINE) },
    };
  });

export default withSplashScreenExit;
