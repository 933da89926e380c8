import { getToken } from '@/api/messaging';
import { crashReporter } from '@/platform/reports/crashReporter';
import { marketing } from '@/platform/reports/marketing';
import { fetchMyProfileThunk } from '@/store/members/profileThunks';
import { selectMyProfile } from '@/store/members/usersSlice';
import { store } from '@/store/store';
import { describeFailure } from '@/utils/describeFailure';

/** How the messaging service knows the member. */
export type Reader = { jwt: string; email: string; userId: number };

const getMember = () => selectMyProfile(store.getState());

async function askForReader(): Promise<Reader> {
  // The start of the app may have had no connection.
  if (!getMember().iUser) await store.dispatch(fetchMyProfileThunk());
  const { Email: email, iUser: userId } = getMember();
  if (!email || !userId) throw new Error('The member is not known yet');
  const { token: jwt } = await getToken();
  if (getMember().iUser !== userId) throw new Error('Another member has signed in');
  if (!jwt) {
    crashReporter.report('Failed retrieve token from Iterable', JSON.stringify({ iUser: userId }));
    throw new Error('No token for the messaging service came');
  }
  marketing.setMember(email, jwt);
  return { jwt, email, userId };
}

/**
 * Gives requests to the messaging service the member's token. It is asked for when there is none, and once more when the
 * service refuses it.
 */
export function createMessagingClient(onReady: () => void) {
  let held: Reader | undefined;
  let asked: Promise<Reader> | undefined;

  async function renew() {
    // All who wait for a token get the same one.
    asked ??= askForReader().finally(() => {
      asked = undefined;
    });
    held = await asked;
    onReady();
    return held;
  }

  return async <Answer>(request: (reader: Reader) => Promise<Answer>): Promise<Answer> => {
    const reader = held && held.email === getMember().Email ? held : await renew();
    try {
      return await request(reader);
    } catch (failure) {
      if (describeFailure(failure).status !== 401) throw failure;
      return request(held && held !== reader ? held : await renew());
    }
  };
}

export type CallMessaging = ReturnType<typeof createMessagingClient>;
