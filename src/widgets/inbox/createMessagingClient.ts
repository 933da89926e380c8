import { getToken } from '@/api/messaging';
import { crashReporter } from '@/platform/reports/crashReporter';
import { marketing } from '@/platform/reports/marketing';
import { fetchMyProfileThunk } from '@/store/members/profileThunks';
import { selectMyProfile } from '@/store/members/usersSlice';
import { store } from '@/store/store';
import { describeError } from '@/utils/describeError';

/** The member's credentials for the messaging service. */
export type Credentials = { jwt: string; email: string; userId: number };

const getMember = () => selectMyProfile(store.getState());

async function fetchCredentials(): Promise<Credentials> {
  // The profile is missing after a start without a connection.
  if (!getMember().iUser) await store.dispatch(fetchMyProfileThunk());
  const { Email: email, iUser: userId } = getMember();
  if (!email || !userId) throw new Error('The member is not known yet');
  const { token: jwt } = await getToken();
  if (getMember().iUser !== userId) throw new Error('Another member has signed in');
  if (!jwt) {
    crashReporter.report('Failed retrieve token from Iterable', JSON.stringify({ iUser: userId }));
    throw new Error('The response contains no messaging token');
  }
  marketing.setMember(email, jwt);
  return { jwt, email, userId };
}

/**
 * Returns a function that calls the messaging service with the member's token. Fetches the token if there is none, and
 * retries once with a new one after a 401.
 */
export function createMessagingClient(onReady: () => void) {
  let cached: Credentials | undefined;
  let pending: Promise<Credentials> | undefined;

  async function renew() {
    // Dedupes: concurrent callers share one request for a token.
    pending ??= fetchCredentials().finally(() => {
      pending = undefined;
    });
    cached = await pending;
    onReady();
    return cached;
  }

  return async <Result>(request: (credentials: Credentials) => Promise<Result>): Promise<Result> => {
    const credentials = cached && cached.email === getMember().Email ? cached : await renew();
    try {
      return await request(credentials);
    } catch (error) {
      if (describeError(error).status !== 401) throw error;
      return request(cached && cached !== credentials ? cached : await renew());
    }
  };
}

export type CallMessaging = ReturnType<typeof createMessagingClient>;
