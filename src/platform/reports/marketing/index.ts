import { Iterable, IterableConfig, IterableInAppShowResponse, IterableLogLevel } from '@iterable/react-native-sdk';

import { describeError } from '@/utils/describeError';

import { configuration } from '../../configuration';
import { crashReporter } from '../crashReporter';
import type { Marketing } from './types';

const apiKey = configuration.iterableApiKey;

export const marketing: Marketing = {
  initialise(openLink) {
    if (!apiKey) return;
    const config = new IterableConfig();
    // The app registers for push notifications with its own service instead.
    config.autoPushRegistration = false;
    config.logLevel = IterableLogLevel.error;
    // Otherwise it logs every call, whatever the level: crash reports would contain e-mail addresses and links.
    config.logReactNativeSdkCalls = false;
    // Messages show in the inbox only.
    config.inAppHandler = () => IterableInAppShowResponse.skip;
    config.allowedProtocols = ['http', 'mailto', 'quorvel'];
    config.urlHandler = (link) => {
      openLink(link);
      return true;
    };
    Iterable.initialize(apiKey, config).catch((error: unknown) =>
      crashReporter.report('Failed to start the marketing service', describeError(error).message),
    );
    // With the handler alone, a message shows up after all if JavaScript is too busy to answer within 2 seconds.
    Iterable.inAppManager.setAutoDisplayPaused(true);
  },
  setMember(email, token) {
    if (apiKey) Iterable.setEmail(email, token);
  },
  async handleAppLink(link) {
    if (apiKey) await Iterable.handleAppLink(link);
  },
};
