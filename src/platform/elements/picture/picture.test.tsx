import { fireEvent, render, screen } from '@testing-library/react-native';

import { Picture } from './index.web';

const show = (source: string) => <Picture accessibilityLabel="label" source={source} />;
const getPicture = () => screen.root.findAll(({ type }) => type === 'img')[0];

it('retries a failed picture when a recycled row shows it again', () => {
  render(show('a.jpg'));
  fireEvent(getPicture()!, 'error');
  expect(getPicture()).toBeUndefined();
  screen.rerender(show('b.jpg'));
  screen.rerender(show('a.jpg'));
  expect(getPicture()?.props.src).toBe('a.jpg');
});
