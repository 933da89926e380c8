import { fireEvent, render, screen } from '@testing-library/react-native';

import { sentRecords } from '@/platform/reports/sentRecords';
import { restartApp } from '@/platform/restart';
import { splashScreen } from '@/platform/splashScreen';

import { CrashBoundary } from './CrashBoundary';

jest.mock('@/platform/restart', () => ({ restartApp: jest.fn() }));

function Broken(): never {
  throw new Error('Broken screen');
}

it('reports a crash and shows a restart button, without any provider', () => {
  const hideSplashScreen = jest.spyOn(splashScreen, 'hide');
  jest.spyOn(console, 'error').mockImplementation(() => {});
  render(
    <CrashBoundary>
      <Broken />
    </CrashBoundary>,
  );
  expect(screen.getByText("Uh-oh... that wasn't supposed to happen")).toBeVisible();
  expect(hideSplashScreen).toHaveBeenCalled();
  fireEvent.press(screen.getByText('Restart App'));
  expect(restartApp).toHaveBeenCalledTimes(1);
  expect(sentRecords.map(({ operation, details }) => [operation, details[0]])).toEqual([
    ['crash', expect.objectContaining({ message: 'Broken screen' })],
    ['report', expect.objectContaining({ name: 'ErrorBoundary Triggered' })],
  ]);
});
