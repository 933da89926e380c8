import type { BulkImport } from '@/api/records/bulkImport';
import { formStyles } from '@/design-system/forms/formStyles';
import { ScreenSection } from '@/design-system/forms/ScreenSection';
import { Text } from '@/design-system/text/Text';
import { getImportData } from '@/store/bulkImports/model/getImportData';
import { getBulkImportWineBottleCounts } from '@/store/bulkImports/model/importLines';
import { useBottlesOfWinesText } from '@/widgets/selection/useBottlesOfWinesText';
import { WineData } from '@/widgets/wine/cards/WineData';

export function EditedWines({ lines }: { lines: readonly BulkImport[] }) {
  const counts = useBottlesOfWinesText(getBulkImportWineBottleCounts(lines));
  const [line] = lines;
  if (line && lines.length === 1) {
    const { imageUrl, title, variety, vintage, color, country, region, subRegion, appellation } = getImportData(line);
    return (
      <WineData
        {...{ color, country, region, subRegion, appellation }}
        fullwidth
        imageUri={imageUrl}
        style={formStyles.wineContext}
        varietal={variety}
        vintage={vintage}
        wineName={title || line.UserWine1}
      />
    );
  }
  return (
    <ScreenSection isFirst>
      <Text>{counts}</Text>
    </ScreenSection>
  );
}
