import { withMainActivity, type ConfigPlugin } from 'expo/config-plugins';

const FORGET_OLD_LINK = `    // Android restarts a killed app with the link that first opened it, even days later.
    if (savedInstanceState != null || intent.flags and Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY != 0) intent.data = null
`;

const USE_SYSTEM_ANIMATION = `    // Android 12 and 13 can't hand over the splash screen to an app that was left while it started.
    if (Build.VERSION.SDK_INT in Build.VERSION_CODES.S..Build.VERSION_CODES.TIRAMISU) {
      splashScreen.clearOnExitAnimationListener()
    }
`;

const KEEP_NEW_LINK = `
  /** A link that restarts a killed app arrives here, after \`onCreate\`. React Native reads it later. */
  override fun onNewIntent(intent: Intent) {
    setIntent(intent)
    super.onNewIntent(intent)
  }
`;

const ADDITIONS = [
  { before: 'import android.os.Build\n', code: 'import android.content.Intent\n' },
  { before: '    super.onCreate(', code: FORGET_OLD_LINK },
  { before: '    super.onCreate(', code: USE_SYSTEM_ANIMATION },
  { before: '\n  /**\n   * Returns the name of the main component', code: KEEP_NEW_LINK },
];

/**
 * Opens each link only once on Android: an old one would open again when the app starts from the recent apps. Lets
 * Android 12 and 13 hide the splash screen themselves: with Expo's animation, the app could crash or stay behind it.
 */
const withMainActivityFixes: ConfigPlugin = (config) =>
  withMainActivity(config, ({ modResults, ...rest }) => {
    const contents = ADDITIONS.reduce((code, addition) => {
      if (code.includes(addition.code)) return code;
      if (!code.includes(addition.before)) throw new Error(`MainActivity has no "${addition.before.trim()}" any more.`);
      return code.replace(addition.before, () => addition.code + addition.before);
    }, modResults.contents);
    return { ...rest, modResults: { ...modResults, contents } };
  });

export default withMainActivityFixes;
