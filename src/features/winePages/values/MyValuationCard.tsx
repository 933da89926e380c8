import type { WineValuations } from '@/api/records/wine';
import type { Wine } from '@/store/wines/model/mapWineResponse';

type MyValuationCardProps = {
  wine: Wine;
  valuations: WineValuations | null;
  valuationsError: Error | null;
  valuationsLoading: boolean;
  refetchValuations: () => void;
};

export function MyValuationCard(_props: MyValuationCardProps) {
  return null;
}
