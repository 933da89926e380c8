import type { RequestError } from '@/api/client/handleResponse';
import { disableDeviceId } from '@/api/pushDevice';
import { isSessionRejected, renewToken, requestFederatedToken, requestToken } from '@/api/session';
import { crashReporter } from '@/platform/reports/crashReporter';
import { nativeStorage } from '@/platform/storage/nativeStorage';
import { createAppThunk } from '@/store/createAppThunk';
import type { RootState } from '@/store/store';
import { describeError } from '@/utils/describeError';

const TRANSITION_TOKEN = 'transition_token';

export type Credentials = { username: string; password: string };

export const loginThunk = createAppThunk('auth/token', ({ username, password }: Credentials) =>
  requestToken(username, password),
);

/** A late response must not replace the session of a member who has signed in since. */
async function unlessSignedIn<Result>(getState: () => RootState, request: () => Promise<Result>) {
  const { token } = getState().auth;
  const response = await request();
  if (getState().auth.token !== token) throw new Error('Another session has begun');
  return response;
}

export const refreshAuthTokenThunk = createAppThunk('auth/refresh', async (_: void, { getState }) => {
  const refreshToken = getState().auth.token?.refresh_token;
  return refreshToken ? unlessSignedIn(getState, () => renewToken(refreshToken)) : undefined;
});

/** Adopts the session that an earlier installation of the app left behind. */
export const checkTransitionTokenThunk = createAppThunk('auth/transition', (_: void, { getState }) =>
  unlessSignedIn(getState, async () => {
    const text = await nativeStorage.get(TRANSITION_TOKEN);
    const session = text ? (JSON.parse(text) as { refresh_token?: string } | null) : undefined;
    const renewal = session?.refresh_token ? renewToken(session.refresh_token) : undefined;
    // After any other failure than a rejection, the next start retries.
    await renewal?.catch((error: RequestError) => {
      if (!isSessionRejected(error)) throw error;
    });
    await nativeStorage.remove(TRANSITION_TOKEN);
    return renewal;
  }),
);

export const federatedAuthThunk = createAppThunk('auth/federated', (identityToken: string) =>
  requestFederatedToken(identityToken),
);

/** Resolves immediately: the slices are reset before the request that unregisters the device with the old token. */
export const logoutThunk = createAppThunk('auth/logout', async (_: void, { getState }) => {
  const { auth, preferences } = getState();
  clearPreviousSession().catch(() => {});
  const deviceToken = preferences.pushNotificationSettings.deviceToken;
  if (deviceToken) setTimeout(() => void unregisterDevice(deviceToken, auth.token?.access_token));
});

/** If the transition token stayed, it would sign the member in again at the next start. */
const clearPreviousSession = async () => nativeStorage.remove(TRANSITION_TOKEN);

const unregisterDevice = (deviceId: string, accessToken: string | undefined) =>
  disableDeviceId(
    { deviceId },
    { skipAuthRefresh: true, headers: accessToken ? { Authorization: `Bearer ${accessToken}` } : {} },
  ).catch((error: unknown) => {
    crashReporter.report('Failed to disable device token on logout', JSON.stringify({ error: describeError(error) }));
  });
