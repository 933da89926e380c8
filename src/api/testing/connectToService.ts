import { signIn, startService } from '../../../service/testing/signIn';
import { answerRequests } from './answerRequests';

/** Lets a service of the test's own answer the app's requests, as it answers that member. */
export async function connectToService(username?: string) {
  const member = await signIn(startService().service, username);
  const sent = answerRequests(({ request, query, body }) => {
    const [method = '', path = ''] = request.split(' ');
    const search = new URLSearchParams(query as Record<string, string>);
    return member.send(
      method.toUpperCase() as Parameters<typeof member.send>[0],
      `${path.startsWith('/') ? '' : '/'}${path}?${search}`,
      typeof body === 'string' ? JSON.parse(body) : undefined,
    );
  });
  return { member, sent };
}
