import { AndroidConfig, withAndroidManifest, type ConfigPlugin } from 'expo/config-plugins';

/**
 * React Native applies these itself, like those that Expo lists; to texts with the help of `TextScale`.
 * A keyboard's arrow keys count as `navigation`.
 */
const HANDLED = ['density', 'fontScale', 'fontWeightAdjustment', 'navigation'];

/**
 * Keeps forms open when the member changes the text size or connects a keyboard on Android. Otherwise the app returns
 * to its first screen.
 */
const withConfigChanges: ConfigPlugin = (config) =>
  withAndroidManifest(config, ({ modResults, ...rest }) => {
    const { $: activity } = AndroidConfig.Manifest.getMainActivityOrThrow(modResults);
    const changes = new Set([...(activity['android:configChanges'] ?? '').split('|'), ...HANDLED]);
    activity['android:configChanges'] = [...changes].join('|');
    return { ...rest, modResults };
  });

export default withConfigChanges;
