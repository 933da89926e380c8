type ActivityCardProps = { wineId: number };

export function ActivityCard(_props: ActivityCardProps) {
  return null;
}
