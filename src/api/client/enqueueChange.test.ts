import { provideSession } from './apiClient';
import { enqueueChange } from './enqueueChange';

const tick = () => new Promise(setImmediate);

it('sends the changes of a subject one after the other, even after a failure or in the next session', async () => {
  const sent: string[] = [];
  const fail: Record<string, (reason: Error) => void> = {};
  const change = (subject: string, name: string) =>
    enqueueChange(subject, () => {
      sent.push(name);
      return new Promise((_, reject) => (fail[name] = reject));
    });

  const first = change('a', 'a1');
  const second = change('a', 'a2');
  void change('b', 'b1');
  const last = change('a', 'a3');
  await tick();
  expect(sent).toEqual(['a1', 'b1']);
  fail.a1!(new Error('lost'));
  await expect(first).rejects.toThrow('lost');
  await tick();
  expect(sent).toEqual(['a1', 'b1', 'a2']);

  // The same member may have signed in again.
  provideSession(() => ({ id: 'next', accessToken: undefined }));
  void change('a', 'a4');
  await tick();
  expect(sent).toHaveLength(3);
  fail.a2!(Object.assign(new Error('ended'), { name: 'CanceledError', outcome: 'unclear' }));
  await expect(second).rejects.toThrow('ended');
  await expect(last).rejects.toThrow('The session has ended');
  await tick();
  expect(sent).toEqual(['a1', 'b1', 'a2', 'a4']);
});

it('fails changes that wait for one that may have been saved, and sends later ones', async () => {
  const send = jest.fn().mockResolvedValue('sent');
  const unclear = enqueueChange('c', () => Promise.reject(Object.assign(new Error('lost'), { outcome: 'unclear' })));
  const waiting = [enqueueChange('c', send), enqueueChange('c', send)];
  await expect(unclear).rejects.toThrow('lost');
  for (const change of waiting) await expect(change).rejects.toThrow('The previous change has no response');
  expect(send).not.toHaveBeenCalled();
  expect(await enqueueChange('c', send)).toBe('sent');
});
