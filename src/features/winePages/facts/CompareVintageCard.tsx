type CompareVintageCardProps = {
  wineId: number;
  hasVintageChartPoints: boolean;
  setHasVintageChartPoints: (hasPoints: boolean) => void;
};

export function CompareVintageCard(_props: CompareVintageCardProps) {
  return null;
}
