import type { Wine } from '@/store/wines/model/mapWineResponse';

type CommunityHoldingsCardProps = { wine: Wine };

export function CommunityHoldingsCard(_props: CommunityHoldingsCardProps) {
  return null;
}
