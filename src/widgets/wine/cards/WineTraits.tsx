import { WineColorVarietal } from '../identity/ColorType';
import { WineLocationInfo } from '../identity/WineLocationInfo';
import type { WineCardFields } from './getWineCardFields';

/** The lines below the name of the wine: its colour and grape, and where it comes from. */
export const WineTraits = ({ color, varietal, country, region, subRegion, appellation }: WineCardFields) => (
  <>
    <WineColorVarietal Color={color} Varietal={varietal} />
    <WineLocationInfo Appellation={appellation} Country={country} Region={region} SubRegion={subRegion} />
  </>
);
