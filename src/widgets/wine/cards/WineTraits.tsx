import { WineColorVarietal } from '../identity/ColorType';
import { WineLocationInfo } from '../identity/WineLocationInfo';
import type { WineCardFields } from './getWineCardFields';

export const WineTraits = ({ color, varietal, country, region, subRegion, appellation }: WineCardFields) => (
  <>
    <WineColorVarietal Color={color} Varietal={varietal} />
    <WineLocationInfo Appellation={appellation} Country={country} Region={region} SubRegion={subRegion} />
  </>
);
