import { provideSession } from './apiClient';
import { enqueueChange } from './enqueueChange';

const tick = () => new Promise(setImmediate);

it('sends the changes of a subject one after the other, even after a failure, until the session ends', async () => {
  const sent: string[] = [];
  const requests: Record<string, { fail: (reason: Error) => void; succeed: () => void }> = {};
  const change = (subject: string, name: string) =>
    enqueueChange(subject, () => {
      sent.push(name);
      return new Promise<void>((succeed, fail) => (requests[name] = { succeed, fail }));
    });

  const first = change('a', 'a1');
  void change('a', 'a2');
  void change('b', 'b1');
  const last = change('a', 'a3');
  await tick();
  expect(sent).toEqual(['a1', 'b1']);
  requests.a1!.fail(new Error('lost'));
  await expect(first).rejects.toThrow('lost');
  await tick();
  expect(sent).toEqual(['a1', 'b1', 'a2']);

  provideSession(() => ({ id: 'next', accessToken: undefined }));
  requests.a2!.succeed();
  await expect(last).rejects.toThrow('The session has ended');
  expect(sent).toHaveLength(3);
});

it('fails changes that wait for one that may have been saved, and sends later ones', async () => {
  const send = jest.fn().mockResolvedValue('sent');
  const unclear = enqueueChange('c', () => Promise.reject(Object.assign(new Error('lost'), { isUnclear: true })));
  const waiting = [enqueueChange('c', send), enqueueChange('c', send)];
  await expect(unclear).rejects.toThrow('lost');
  for (const change of waiting) await expect(change).rejects.toThrow('The previous change has no response');
  expect(send).not.toHaveBeenCalled();
  expect(await enqueueChange('c', send)).toBe('sent');
});
