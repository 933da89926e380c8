import { AndroidConfig, withAndroidStyles, type ConfigPlugin } from 'expo/config-plugins';

const { assignStylesValue, getAppThemeGroup } = AndroidConfig.Styles;

/**
 * Breaks lines on Android 15 and newer where React Native expects it. Android also reserves space for letters that
 * overhang, such as "f" and "j", but React Native measures texts without it: their last word would be missing.
 */
const withMeasuredTextWidths: ConfigPlugin = (config) =>
  withAndroidStyles(config, ({ modResults, ...rest }) => ({
    ...rest,
    modResults: assignStylesValue(modResults, {
      add: true,
      parent: getAppThemeGroup(),
      name: 'android:useBoundsForWidth',
      value: 'false',
      targetApi: '35',
    }),
  }));

export default withMeasuredTextWidths;
