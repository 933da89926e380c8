import type { DrinkDate, DrinkDateEntry } from '@/api/records/wine';
import type { Wine } from '@/store/wines/model/mapWineResponse';

type DrinkingWindowCardProps = {
  wine: Wine;
  myDrinkDates?: DrinkDate;
  communityDrinkDates?: DrinkDateEntry;
  proDrinkDates?: Record<string, DrinkDateEntry>;
  drinkDatesLoading: boolean;
};

export function DrinkingWindowCard(_props: DrinkingWindowCardProps) {
  return null;
}
