export function LeaveAReviewCard() {
  return null;
}
