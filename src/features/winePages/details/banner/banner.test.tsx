import { fireEvent, render, screen } from '@testing-library/react-native';

import { IntlForTests } from '@/localisation/IntlForTests';

import { getPaginationDots } from './getPaginationDots';
import { PaginationDotsBar } from './PaginationDotsBar';
import { WineImagesScroller } from './WineImagesScroller';

it.each([
  [2, 0, 'L* S'],
  [2, 1, 'S L*'],
  [3, 1, 'S L* S'],
  [5, 0, 'L* L L L S'],
  [5, 2, 'S L L* L S'],
  [5, 4, 'S L L L L*'],
  [8, 3, 'S L L L* S'],
  [8, 4, 'S L L L* L'],
  [8, 6, 'S L L L* S'],
  [8, 7, 'S L L L S*'],
])('shows %d pages at index %d as the dots %s', (pages, active, row) => {
  const dots = getPaginationDots(pages, active);
  expect(dots.map(({ isLarge, isHighlighted }) => (isLarge ? 'L' : 'S') + (isHighlighted ? '*' : '')).join(' ')).toBe(
    row,
  );
});

it('shows no dots for one page', () => {
  render(<PaginationDotsBar activeIndex={0} itemsQty={1} />);
  expect(screen.toJSON()).toBeNull();
});

it('opens the photo that was pressed', () => {
  const onPressImage = jest.fn();
  const images = [{ LabelId: '31' as unknown as number, ImageUrl: 'https://labels.example/31.jpg' }];
  render(<WineImagesScroller images={images} onPressImage={onPressImage} style={{ height: 300, width: 200 }} />, {
    wrapper: IntlForTests,
  });
  fireEvent.press(screen.getByRole('button', { name: 'Photo 1 of 1' }));
  expect(onPressImage).toHaveBeenCalledWith({ initialLabelId: 31 });
});
