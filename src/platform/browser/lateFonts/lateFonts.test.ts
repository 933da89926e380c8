import { bringLostFonts } from './index.web';

jest.mock('expo-asset', () => ({ Asset: { fromModule: () => ({ uri: 'icons.ttf' }) } }));

it('asks for a lost font until it comes, but ever more rarely', async () => {
  jest.useFakeTimers();
  const load = jest.fn(() => Promise.reject(new Error('blocked')));
  const fonts = Object.assign(new EventTarget(), { add: jest.fn() });
  const FontFace = jest.fn(() => ({ load }));
  Object.assign(globalThis, { FontFace, document: { fonts } });
  bringLostFonts({ Icons: 1 });
  // Browsers tell of it with each text that needs it, and of fonts that the app didn't ask for.
  const fontfaces = [{ family: '"Icons"' }, { family: 'Other' }];
  for (let texts = 0; texts < 3; texts += 1)
    fonts.dispatchEvent(Object.assign(new Event('loadingerror'), { fontfaces }));

  await jest.advanceTimersByTimeAsync(60 * 60_000);
  expect(load.mock.calls.length).toBeLessThan(12);
  load.mockImplementation((() => Promise.resolve()) as never);
  await jest.advanceTimersByTimeAsync(2 * 60 * 60_000);
  expect(fonts.add).toHaveBeenCalledTimes(1);
});
