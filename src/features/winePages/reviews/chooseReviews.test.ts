import type { WineReview } from '@/api/records/note';
import type { ProReview } from '@/api/records/wine';
import type { NotesSortBy } from '@/constants/notes';

import { chooseCommunityReviews, chooseProReviews, findMostRecent } from './chooseReviews';
import { sortProReviews } from './pro/sortProReviews';

const ME = 1;
const note = (iNote: number, TastingDate?: string, fields: Partial<WineReview> = {}) =>
  ({ iNote, iUser: 2, TastingNotes: 'Plums', TastingDate, ...fields }) as WineReview;

const review = (iProReview: number, fields: Partial<ProReview>) => ({ iProReview, Score: 90, ...fields }) as ProReview;
const idsOf = (reviews: readonly ProReview[]) => reviews.map(({ iProReview }) => iProReview);

it('chooses the three newest notes of other members that have a text', () => {
  const notes = [
    note(1, '2024-01-01'),
    note(2, '2024-05-01', { iUser: ME }),
    note(3, '2024-04-01T00:00:00'),
    note(4, '2024-06-01', { TastingNotes: ' ' }),
    note(5),
    note(6, '2024-02-01'),
    note(7, '2023-02-01'),
  ];
  expect(chooseCommunityReviews(notes, ME).map(({ iNote }) => iNote)).toEqual([3, 6, 1]);
  expect(findMostRecent([note(5), ...notes])?.iNote).toBe(4);
});

it('chooses the latest scored review of each critic, the latest first', () => {
  const reviews = [
    review(1, { Reviewer: 'Ida', SortDate: '2019-01-01' }),
    review(2, { Reviewer: 'Ida', SortDate: '2021-01-01' }),
    review(3, { Reviewer: 'Ida', SortDate: '2022-01-01', Score: '0' }),
    review(4, { Reviewer: 'Ida', SortDate: '2020-01-01' }),
    review(5, { SortDate: '2018-01-01' }),
    review(6, { Reviewer: '', SortDate: '2018-05-01' }),
    review(7, { Reviewer: 'Bo', SortDate: '2017-01-01' }),
    review(8, { Reviewer: 'Cy', SortDate: '2023-01-01' }),
    review(9, { Reviewer: 'Di', SortDate: '2024-01-01', Score: '' }),
  ];
  expect(idsOf(chooseProReviews(reviews))).toEqual([8, 2, 6]);
});

it.each<[NotesSortBy, number[]]>([
  ['recentFirst', [3, 2, 1, 4]],
  ['recentLast', [1, 4, 2, 3]],
  ['scoreFirst', [4, 2, 1, 3]],
  ['scoreLast', [1, 3, 2, 4]],
  ['mostHelpful', [1, 2, 3, 4]],
])('orders professional reviews by %s', (sortBy, ids) => {
  const reviews = [
    review(1, { SortDate: '2019-01-01', ScoreNumeric: 90 }),
    review(2, { SortDate: '2020-01-01', ScoreNumeric: '100' as unknown as number }),
    review(3, { ScoreNumeric: 90 }),
    review(4, { SortDate: '2019-01-01' }),
  ];
  expect(idsOf(sortProReviews(reviews, sortBy))).toEqual(ids);
});
