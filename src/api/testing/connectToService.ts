import { signIn, startService } from '../../../service/testing/signIn';
import { mockApi } from './mockApi';

/** Connects the app's requests to the test's own local service, signed in as that member. */
export async function connectToService(username?: string) {
  const { service } = startService();
  const member = await signIn(service, username);
  const requests = mockApi(({ request, query, body }) => {
    const [method = '', path = ''] = request.split(' ');
    const search = new URLSearchParams(query as Record<string, string>);
    return member.send(
      method.toUpperCase() as Parameters<typeof member.send>[0],
      `${path.startsWith('/') ? '' : '/'}${path}${path.includes('?') ? '&' : '?'}${search}`,
      typeof body === 'string' ? JSON.parse(body) : (body as object | undefined),
    );
  });
  return { service, member, requests };
}
