import { useProReviewsCard } from '../reviews/useProReviewsCard';

const CARDS = [
  { id: 'wine-banner', title: 'Wine Banner', cardType: 'WineBanner' },
  { id: 'like-dislike-wine', title: 'Like/Dislike Wine', cardType: 'LikeDislikeWine' },
  { id: 'cellar-inventory', title: 'Cellar Inventory', cardType: 'CellarInventory' },
  { id: 'activity', title: 'Activity', cardType: 'Activity' },
  { id: 'reviews', title: 'Reviews', cardType: 'Reviews' },
  { id: 'leave-a-review', title: 'Leave a Review', cardType: 'LeaveAReview' },
  { id: 'pro-reviews', title: 'Pro Reviews', cardType: 'ProReviews' },
  { id: 'compare-vintages', title: 'Compare Vintages', cardType: 'CompareVintages' },
  { id: 'drinking-window', title: 'Drinking Window', cardType: 'DrinkingWindow' },
  { id: 'value', title: 'Value', cardType: 'Value' },
  { id: 'about', title: 'About', cardType: 'About' },
  { id: 'community-holdings', title: 'Community Holdings', cardType: 'CommunityHoldings' },
] as const;

export type WineDetailsCard = (typeof CARDS)[number];

const CARDS_WITHOUT_CRITICS = CARDS.filter(({ id }) => id !== 'pro-reviews');

export function useWineDetailsCards() {
  const { latestProReviews } = useProReviewsCard();
  const wineDetailsCards: readonly WineDetailsCard[] = latestProReviews.length ? CARDS : CARDS_WITHOUT_CRITICS;
  return { wineDetailsCards };
}
