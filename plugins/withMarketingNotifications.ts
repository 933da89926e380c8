import { AndroidConfig, withAndroidManifest, type ConfigPlugin } from 'expo/config-plugins';

const { addMetaDataItemToMainApplication, getMainApplicationOrThrow } = AndroidConfig.Manifest;

/** Receives push messages, like that of Iterable, but would show Iterable's messages without their text. */
const EXPO_SERVICE = 'expo.modules.notifications.service.ExpoFirebaseMessagingService';

/** Opens first when a push notification is pressed, and closes all screens of its task. */
const ITERABLE_ACTIVITY = 'com.iterable.iterableapi.IterableTrampolineActivity';

/**
 * Has Iterable show its own push notifications on Android, with the icon and colour of `expo-notifications`. The app
 * stays as it was when one is pressed.
 */
const withMarketingNotifications: ConfigPlugin = (config) =>
  withAndroidManifest(config, ({ modResults, ...rest }) => {
    const application = getMainApplicationOrThrow(modResults);
    const services = (application.service ??= []);
    if (!services.some(({ $ }) => $['android:name'] === EXPO_SERVICE)) {
      services.push({ $: { 'android:name': EXPO_SERVICE, 'tools:node': 'remove' } });
    }
    const activities = (application.activity ??= []);
    if (!activities.some(({ $ }) => $['android:name'] === ITERABLE_ACTIVITY)) {
      // Gives it its own task, as versions from 3.6.6 on do.
      activities.push({ $: { 'android:name': ITERABLE_ACTIVITY, 'android:taskAffinity': '' } });
    }
    const addResource = (name: string, resource: string) =>
      addMetaDataItemToMainApplication(application, name, resource, 'resource');
    addResource('iterable_notification_icon', '@drawable/notification_icon');
    addResource('iterable_notification_color', '@color/notification_icon_color');
    return { ...rest, modResults };
  });

export default withMarketingNotifications;
