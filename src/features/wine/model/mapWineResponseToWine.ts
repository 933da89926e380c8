import type { WineRecord } from '@/api/records/wine';

/** A wine as the app holds it: its own vintage is among `Vintages`, and each of them is named by `iWine`. */
export type HeldWine = Omit<WineRecord, 'Vintages'> & {
  Vintages: { iWine: number; Vintage: number; Id?: number }[];
};

export function mapWineResponseToWine(answer: WineRecord | null | undefined): HeldWine | undefined {
  if (!answer) return undefined;
  const { iWine, Vintage, Vintages = [] } = answer;
  return { ...answer, Vintages: [...Vintages.map((other) => ({ iWine: other.Id, ...other })), { iWine, Vintage }] };
}
