import type { RequestError } from '@/api/client/handleResponse';
import { disableDeviceId } from '@/api/pushDevice';
import { isSessionRefused, renewToken, requestFederatedToken, requestToken } from '@/api/session';
import { crashReporter } from '@/platform/reports/crashReporter';
import { nativeStorage } from '@/platform/storage/nativeStorage';
import { createAppThunk } from '@/store/createAppThunk';
import type { RootState } from '@/store/store';
import { describeFailure } from '@/utils/describeFailure';

const TRANSITION_TOKEN = 'transition_token';

export type Credentials = { username: string; password: string };

export const loginThunk = createAppThunk('auth/token', ({ username, password }: Credentials) =>
  requestToken(username, password),
);

/** What comes late must not replace the session of whoever has signed in meanwhile. */
async function unlessSignedIn<Answer>(getState: () => RootState, ask: () => Promise<Answer>) {
  const { token } = getState().auth;
  const answer = await ask();
  if (getState().auth.token !== token) throw new Error('Another session has begun');
  return answer;
}

export const refreshAuthTokenThunk = createAppThunk('auth/refresh', async (_: void, { getState }) => {
  const refreshToken = getState().auth.token?.refresh_token;
  return refreshToken ? unlessSignedIn(getState, () => renewToken(refreshToken)) : undefined;
});

/** Takes over the session that an earlier installation of the app left behind. */
export const checkTransitionTokenThunk = createAppThunk('auth/transition', (_: void, { getState }) =>
  unlessSignedIn(getState, async () => {
    const text = await nativeStorage.get(TRANSITION_TOKEN);
    const session = text ? (JSON.parse(text) as { refresh_token?: string } | null) : undefined;
    const renewal = session?.refresh_token ? renewToken(session.refresh_token) : undefined;
    // Without an answer of the service the next start asks again.
    await renewal?.catch((failure: RequestError) => {
      if (!isSessionRefused(failure)) throw failure;
    });
    await nativeStorage.remove(TRANSITION_TOKEN);
    return renewal;
  }),
);

export const federatedAuthThunk = createAppThunk('auth/federated', (identityToken: string) =>
  requestFederatedToken(identityToken),
);

/** Ends at once: the slices are empty before the device's withdrawal goes out with the token of the old session. */
export const logoutThunk = createAppThunk('auth/logout', async (_: void, { getState }) => {
  const { auth, preferences } = getState();
  forgetEarlierSession().catch(() => {});
  const deviceToken = preferences.pushNotificationSettings.deviceToken;
  if (deviceToken) setTimeout(() => void withdrawDevice(deviceToken, auth.token?.access_token));
});

/** One that is still waiting for the service would sign its member in at the next start. */
const forgetEarlierSession = async () => nativeStorage.remove(TRANSITION_TOKEN);

const withdrawDevice = (deviceId: string, accessToken: string | undefined) =>
  disableDeviceId(
    { deviceId },
    { skipAuthRefresh: true, headers: accessToken ? { Authorization: `Bearer ${accessToken}` } : {} },
  ).catch((failure: unknown) => {
    crashReporter.report(
      'Failed to disable device token on logout',
      JSON.stringify({ error: describeFailure(failure) }),
    );
  });
