import { fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';

import { track } from '@/analytics/testing/track';

import { QuorvelIcon } from '../icons/QuorvelIcon';
import { LightTheme } from '../theme/LightTheme';
import { BackButton } from './BackButton';
import { DebouncedPressable, type DebouncedPressableProps } from './DebouncedPressable';
import { IconButton } from './IconButton';
import { XButton } from './XButton';

const mockGoBack = jest.fn();
jest.mock('@/navigation/opening/useGoBack', () => ({ useGoBack: () => mockGoBack }));

const onPress = jest.fn();
const press = () => fireEvent.press(screen.getByRole('button'));
const pressAfter = (ms: number) => {
  jest.advanceTimersByTime(ms);
  press();
};

beforeEach(() => {
  jest.useFakeTimers();
});

describe('the debounce', () => {
  const ui = (props?: DebouncedPressableProps) => <DebouncedPressable onPress={onPress} {...props} />;

  it('restarts with every press, accepted or not', () => {
    render(ui());
    press();
    pressAfter(300);
    pressAfter(400);
    expect(onPress).toHaveBeenCalledTimes(1);
    pressAfter(500);
    expect(onPress).toHaveBeenCalledTimes(2);
    jest.runAllTimers();
    expect(onPress).toHaveBeenCalledTimes(2);
  });

  it('accepts the first press after the clock was set back', () => {
    render(ui());
    press();
    jest.runAllTimers();
    jest.setSystemTime(0);
    press();
    expect(onPress).toHaveBeenCalledTimes(2);
  });

  it('is reset by a new handler', () => {
    render(ui());
    press();
    const next = jest.fn();
    screen.rerender(ui({ onPress: next }));
    press();
    expect(next).toHaveBeenCalledTimes(1);
  });
});

it('ignores a double tap on what its first tap has opened in the same place', () => {
  render(
    <>
      <DebouncedPressable accessibilityLabel="Wine" />
      <DebouncedPressable accessibilityLabel="Consume" onPress={onPress} />
      <XButton onPress={onPress} />
    </>,
  );
  const tap = (name: string, timestamp: number, pageX = 50) =>
    fireEvent.press(screen.getByRole('button', { name }), {
      currentTarget: name,
      nativeEvent: { pageX, pageY: 20, timestamp },
    });

  tap('Wine', 1000);
  tap('Consume', 1350);
  tap('close', 1360);
  expect(onPress).not.toHaveBeenCalled();
  tap('Consume', 1380, 90);
  expect(onPress).toHaveBeenCalledTimes(1);

  jest.runAllTimers();
  tap('Wine', 3000);
  tap('Consume', 3250);
  tap('Consume', 3500);
  expect(onPress).toHaveBeenCalledTimes(1);
  // Soon after an ignored tap, but not after the first one.
  tap('Consume', 3750);
  expect(onPress).toHaveBeenCalledTimes(2);
});

it.each([
  [{ label: 'Shelf' }, 'press'],
  [{ event: 'press row', label: 'Shelf' }, 'press row'],
])('tracks accepted presses with %j before their handler runs', (meta, event) => {
  render(<DebouncedPressable meta={meta} onPress={onPress} />);
  press();
  press();
  expect(track.mock.calls).toEqual([[event, meta]]);
  expect(track.mock.invocationCallOrder[0]).toBeLessThan(onPress.mock.invocationCallOrder[0]!);
});

it('decodes the HTML entities that screen readers would read aloud', () => {
  render(<DebouncedPressable accessibilityHint="open menu for Ch&#226;teau" accessibilityLabel="&#268;otar" />);
  expect(screen.getByRole('button', { name: 'Čotar' }).props.accessibilityHint).toBe('open menu for Château');
});

it('extends the touch target of small elements', () => {
  render(<DebouncedPressable onPress={onPress} />);
  const layOut = (width: number, height: number) =>
    fireEvent(screen.getByRole('button'), 'layout', { nativeEvent: { layout: { width, height } } });
  layOut(60, 12);
  expect(screen.getByRole('button').props.hitSlop).toEqual({ bottom: 16, left: 0, right: 0, top: 16 });
  layOut(60, 48);
  expect(screen.getByRole('button').props.hitSlop).toBeUndefined();
});

it('makes an icon pressable only if it has a handler', () => {
  render(<QuorvelIcon name="Wine" />);
  expect(screen.queryByRole('button')).toBeNull();
  screen.rerender(<QuorvelIcon name="Wine" onPress={onPress} />);
  press();
  expect(onPress).toHaveBeenCalledTimes(1);
});

describe('an icon button', () => {
  it('aligns its icon with the content', () => {
    render(<IconButton hitSlop={0} isLeading name="X" size={20} style={{ padding: 4 }} />);
    const button = screen.getByRole('button');
    expect(StyleSheet.flatten(button.props.style)).toMatchObject({ height: 28, width: 28, marginLeft: -4 });
    expect(button.props.hitSlop).toBe(10);
  });

  it('takes no presses from the button before it', () => {
    render(<IconButton isTrailing name="X" />);
    expect(screen.getByRole('button').props.hitSlop).toMatchObject({ left: 0, right: 10 });
  });

  it('is grey and ignores presses while disabled', () => {
    render(<IconButton color="red" disabled name="X" onPress={onPress} />);
    press();
    expect(onPress).not.toHaveBeenCalled();
    expect(StyleSheet.flatten(screen.getByRole('image', { includeHiddenElements: true }).props.style).color).toBe(
      LightTheme.colors.gray[400],
    );
  });
});

describe('the back button', () => {
  it('tracks the press as its own event, and goes back', () => {
    render(<BackButton analyticsMeta={{ action: 'view', entity: 'wine', label: 'Wine' }} />);
    fireEvent.press(screen.getByRole('button', { name: 'go back' }));
    expect(track.mock.calls).toEqual([
      ['press back', { action: 'press', entity: 'Back', category: 'generic back', label: 'Wine' }],
    ]);
    expect(mockGoBack).toHaveBeenCalledTimes(1);
  });

  it('runs the handler of the screen instead of going back', () => {
    render(<BackButton analyticsMeta={{ category: 'my wines' }} onPress={onPress} />);
    press();
    expect(track).toHaveBeenCalledWith('press back', expect.objectContaining({ category: 'my wines' }));
    expect(onPress).toHaveBeenCalledTimes(1);
    expect(mockGoBack).not.toHaveBeenCalled();
  });

  it('leaves a screen with each quick tap, which presses nothing else below', () => {
    render(
      <>
        <XButton onPress={mockGoBack} />
        <BackButton />
        <DebouncedPressable onPress={onPress} />
      </>,
    );
    screen.getAllByRole('button').forEach((button, index) =>
      fireEvent.press(button, {
        currentTarget: index,
        nativeEvent: { pageX: 30, pageY: 50, timestamp: 5000 + 200 * index },
      }),
    );
    expect(mockGoBack).toHaveBeenCalledTimes(2);
    expect(onPress).not.toHaveBeenCalled();
  });
});
