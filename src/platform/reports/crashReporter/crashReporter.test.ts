import Bugsnag from '@bugsnag/expo';

jest.mock('../../configuration', () => ({ configuration: { bugsnag: { apiKey: 'key' }, qv: { apiBaseURI: '' } } }));
jest.mock('@bugsnag/expo', () => ({ __esModule: true, default: { isStarted: () => false, start: jest.fn() } }));

// `jest.setup.js` replaces this module with its web implementation.
const { crashReporter } = jest.requireActual<typeof import('.')>('.');

it('lets the app start on a device whose key store is broken', () => {
  jest.spyOn(console, 'warn').mockImplementation();
  jest.mocked(Bugsnag.start).mockImplementation(() => {
    throw new Error('Could not decrypt the value');
  });
  expect(() => crashReporter.start()).not.toThrow();
  expect(Bugsnag.start).toHaveBeenCalled();
});
