import { createElement, type ReactNode } from 'react';

import { createQuickIntl } from './createQuickIntl';

const text = (value: string) => ({ type: 0, value });
const name = { type: 1, value: 'name' };

const onError = jest.fn();
const { formatMessage } = createQuickIntl({
  locale: 'en-US',
  messages: {
    greeting: [text('Hello '), name],
    arrival: [text('Due '), { type: 3, value: 'day', style: 'medium' }],
    author: [text('From '), { type: 8, value: 'b', children: [name] }],
  } as never,
  onError,
  timeZone: 'Asia/Tokyo',
});

const greeting = { id: 'greeting' };
const arrival = { id: 'arrival' };
const author = { id: 'author' };

it('formats a cached message with new values', () => {
  expect(formatMessage(greeting, { name: 'Ann' })).toBe('Hello Ann');
  expect(formatMessage(greeting, { name: 'Bea' })).toBe('Hello Bea');
});

it('formats dates in the configured time zone', () => {
  expect(formatMessage(arrival, { day: new Date('2024-03-05T20:00:00Z') })).toBe('Due Mar 6, 2024');
});

it('falls back to the library for elements and errors', () => {
  const b = (parts: ReactNode) => createElement('b', null, parts);
  expect(formatMessage(author, { b, name: 'Ann' })).toHaveLength(2);
  expect(onError).not.toHaveBeenCalled();
  formatMessage(greeting, { wrong: 1 });
  expect(onError).toHaveBeenCalled();
});
