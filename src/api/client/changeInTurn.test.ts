import { provideSession } from './apiClient';
import { changeInTurn } from './changeInTurn';

const tick = () => new Promise(setImmediate);

it('sends each change of a subject after the one before, also after one that failed, and none in another session', async () => {
  const sent: string[] = [];
  const settle: Record<string, { fail: (reason: Error) => void; succeed: () => void }> = {};
  const change = (subject: string, name: string) =>
    changeInTurn(subject, () => {
      sent.push(name);
      return new Promise<void>((succeed, fail) => (settle[name] = { succeed, fail }));
    });

  const first = change('a', 'a1');
  void change('a', 'a2');
  void change('b', 'b1');
  const last = change('a', 'a3');
  await tick();
  expect(sent).toEqual(['a1', 'b1']);
  settle.a1!.fail(new Error('lost'));
  await expect(first).rejects.toThrow('lost');
  await tick();
  expect(sent).toEqual(['a1', 'b1', 'a2']);

  provideSession(() => ({ id: 'next', accessToken: undefined }));
  settle.a2!.succeed();
  await expect(last).rejects.toThrow('The session has ended');
  expect(sent).toHaveLength(3);
});
