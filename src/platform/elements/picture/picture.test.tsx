import { fireEvent, render, screen } from '@testing-library/react-native';
import { Image } from 'expo-image';

import { watchConnection } from '@/platform/network';

import { Picture as PictureOfIphone } from './index.ios';
import { Picture } from './index.web';

const [reportConnection] = jest.mocked(watchConnection).mock.lastCall!;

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

it('retries failed pictures once when an iPhone is online again, unless they have unmounted', () => {
  const reload = jest.spyOn(Image.prototype, 'reloadAsync').mockResolvedValue();
  const ui = (sources: string[]) => (
    <>
      {sources.map((source) => (
        <PictureOfIphone key={source} source={source} />
      ))}
    </>
  );
  render(ui(['a.jpg', 'b.jpg', 'c.jpg']));
  const [a, b] = screen.UNSAFE_getAllByType(Image);
  for (const image of [a!, b!]) fireEvent(image, 'error');
  screen.rerender(ui(['b.jpg', 'c.jpg']));
  reportConnection(false);
  expect(reload).not.toHaveBeenCalled();
  for (const isConnected of [true, false, true]) reportConnection(isConnected);
  expect(reload.mock.contexts).toEqual([b!.instance]);
});
