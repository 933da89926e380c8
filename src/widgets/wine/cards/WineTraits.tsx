import { WineColorVarietal } from '../identity/ColorType';
import { WineLocationInfo } from '../identity/WineLocationInfo';

/** What a card is told about its wine. */
export type WineCardFields = {
  imageUri?: string;
  wineName?: string;
  vintage?: number;
  varietal?: string;
  color?: string;
  country?: string;
  region?: string;
  subRegion?: string;
  appellation?: string;
  reviewCount?: number;
};

/** The lines below the name of the wine: its colour and grape, and where it comes from. */
export const WineTraits = ({ color, varietal, country, region, subRegion, appellation }: WineCardFields) => (
  <>
    <WineColorVarietal Color={color} Varietal={varietal} />
    <WineLocationInfo Appellation={appellation} Country={country} Region={region} SubRegion={subRegion} />
  </>
);
