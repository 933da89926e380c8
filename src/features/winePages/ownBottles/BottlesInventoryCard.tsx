import type { Wine } from '@/store/wines/model/mapWineResponse';

type BottlesInventoryCardProps = { wine: Wine };

export function BottlesInventoryCard(_props: BottlesInventoryCardProps) {
  return null;
}
