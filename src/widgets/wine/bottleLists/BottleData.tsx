import { DottedLine } from '@/design-system/text/DottedLine';
import { Text } from '@/design-system/text/Text';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import type { BottleGroup } from '@/store/collection/model/bottles/bottleLines';
import type { CollectionScope } from '@/store/collection/model/scopes';

import { BottleAction } from './BottleAction';
import { useBottleInfo } from './useBottleInfo';

const LINES_OF_A_CUT_NOTE = 3;

type BottleDataProps = {
  bottleData: BottleGroup;
  scope: CollectionScope;
  showNote?: boolean;
  truncateNote?: boolean;
};

export function BottleData({ bottleData, scope, showNote = true, truncateNote = false }: BottleDataProps) {
  const { colors } = useCustomTheme();
  const color = colors.gray[500];
  const { bottleInfo, note } = useBottleInfo({ bottleData, scope });
  const { BottleState: bottleState, wineId, bottleIds } = bottleData;
  const hasAction = (scope === 'cellar' || scope === 'pending') && bottleState !== undefined;

  return (
    <>
      <DottedLine color={color} text={bottleInfo} variant="bodyXS">
        {hasAction && <BottleAction bottleIds={bottleIds} bottleState={bottleState} wineId={wineId} />}
      </DottedLine>
      {!!note && showNote && (
        <Text color={color} numberOfLines={truncateNote ? LINES_OF_A_CUT_NOTE : undefined} variant="bodyXS">
          {note}
        </Text>
      )}
    </>
  );
}
