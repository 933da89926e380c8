import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Dimensions, StyleSheet } from 'react-native';

import { IntlForTests } from '@/localisation/IntlForTests';
import { openExternalUrl } from '@/platform/openExternalUrl';

import { BBCodeText } from './BBCodeText';
import { truncateLines } from './truncateLines';
import { parseBBCode, type BBCodeNode } from './parseBBCode';
import { ReadMore } from './ReadMore';

jest.mock('@/platform/openExternalUrl', () => ({ openExternalUrl: jest.fn(async () => {}) }));

const fontOf = (text: string) => StyleSheet.flatten(screen.getByText(text).props.style);

/** Each element as `tag(content)`. */
const outline = (nodes: BBCodeNode[]): string =>
  nodes
    .map((node) => (typeof node === 'string' ? node : `${node.tag}${node.value ?? ''}(${outline(node.content)})`))
    .join('|');

it.each([
  ['[B]Bold[/b] and [i]leaning[/i]', 'b(Bold)| and |i(leaning)'],
  ['[url="https://a.example/?x=1"]a [b]b[/b][/url]', 'urlhttps://a.example/?x=1(a |b(b))'],
  ['5[b] stars, [u]odd[/u] [2019] :[/i]', '5[b] stars, [u]odd[/u] [2019] :[/i]'],
  ['[b]one [i]two[/b] three[/i]', 'b(one [i]two)| three[/i]'],
  ['[list][*]one[/*][*]two[/list]', 'list(*()|one|*()|two)'],
  ['one\r\n\r\n[i]two[/i]', 'one\n\n|i(two)'],
  ['', ''],
])('parses %j', (text, tree) => {
  expect(outline(parseBBCode(text))).toBe(tree);
});

it('shows emphasis and list items', () => {
  const text = '[b]Bold[/b] [quote]said &amp; done[/quote][list]A [*]one[*]two, [i]too[/i][/list]';
  render(<BBCodeText testID="note">{text}</BBCodeText>);
  expect(fontOf('Bold').fontFamily).toBe('Inter_700Bold');
  expect(fontOf('said & done').fontStyle).toBe('italic');
  expect(screen.getByTestId('note')).toHaveTextContent('Bold said & doneA • one • two, too');
});

it.each([
  ['[url=https://a.example/?x=1&amp;y=2]site[/url]', 'https://a.example/?x=1&y=2'],
  ['[url=www.a.example]site[/url]', 'https://www.a.example'],
  ['[img]https://a.example/1.jpg[/img]', 'https://a.example/1.jpg'],
  ['[url=otherapp://pay]site[/url]', undefined],
])('opens only web pages: %s', (text, url) => {
  jest.mocked(openExternalUrl).mockClear();
  render(<BBCodeText>{text}</BBCodeText>);
  fireEvent.press(screen.getByRole('link'));
  expect(jest.mocked(openExternalUrl).mock.calls).toEqual(url ? [[url]] : []);
});

it('debounces presses on a link', () => {
  jest.useFakeTimers();
  jest.mocked(openExternalUrl).mockClear();
  render(<BBCodeText>[url]https://a.example[/url]</BBCodeText>);
  for (const pause of [1000, 1600, 0]) {
    fireEvent.press(screen.getByRole('link'));
    jest.advanceTimersByTime(pause);
  }
  expect(openExternalUrl).toHaveBeenCalledTimes(2);
  jest.useRealTimers();
});

const lines = (...texts: string[]) => texts.map((text) => `${text}\n`);

it.each([
  [['a', 'b'], 2, undefined],
  [['a', 'b'], undefined, undefined],
  [
    ['1 ', '2 ', '3 ', '4 ', 'Dark cherry and plum', ' ', '7 ', '8'],
    6,
    { head: '1 2 3 4 ', lastLine: 'Dark cherry and p...', fullText: '1 2 3 4 Dark cherry and plum 7 8' },
  ],
  [lines('one', 'two', 'three'), 2, { head: 'one', lastLine: 'two', fullText: 'one\ntwo\nthree\n' }],
  [[' ', ' ', 'a'], 2, { head: ' ', lastLine: '...', fullText: '  a' }],
  [['Figs 🍇', 'b'], 1, { head: '', lastLine: 'Figs ...', fullText: 'Figs 🍇b' }],
])('truncates the lines %j after %p', (texts, numberOfLines, cut) => {
  expect(truncateLines(texts, numberOfLines)).toEqual(cut);
});

it('truncates a long text at any width and text size until the member expands it', () => {
  const onPressMore = jest.fn();
  render(
    <ReadMore numberOfLines={2} onPressMore={onPressMore}>
      {'\nOne two three four\n\n'}
    </ReadMore>,
    { wrapper: IntlForTests },
  );
  expect(screen.getByText('One two three four', { normalizer: (text) => text })).toBeOnTheScreen();
  const layOut = (...texts: string[]) =>
    void act(() =>
      screen.getByText(/^One/).props.onTextLayout({ nativeEvent: { lines: texts.map((text) => ({ text })) } }),
    );
  layOut('One two ', 'three four');
  expect(screen.queryByTestId('read-more-button')).toBeNull();
  layOut('One ', 'two ', 'three ', 'four');
  expect(screen.getByText('two...')).toBeOnTheScreen();

  for (const width of [364, 650]) {
    fireEvent(screen.getByText('two...'), 'layout', { nativeEvent: { layout: { width } } });
  }
  layOut('One two ', 'three ', 'four');
  expect(screen.getByText('three...')).toBeOnTheScreen();

  const window = Dimensions.get('window');
  act(() => Dimensions.set({ window: { ...window, fontScale: window.fontScale * 1.3 } }));
  layOut('One ', 'two ', 'three ', 'four');
  expect(screen.getByText('two...')).toBeOnTheScreen();

  fireEvent.press(screen.getByTestId('read-more-button'));
  expect(onPressMore).toHaveBeenCalledTimes(1);
  expect(screen.getByText('One two three four')).toBeOnTheScreen();
  expect(screen.queryByTestId('read-more-button')).toBeNull();
});
