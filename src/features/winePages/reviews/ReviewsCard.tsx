export function ReviewsCard() {
  return null;
}
