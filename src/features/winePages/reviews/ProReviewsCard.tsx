export function ProReviewsCard() {
  return null;
}
