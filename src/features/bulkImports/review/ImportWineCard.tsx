import { memo } from 'react';
import { useIntl } from 'react-intl';
import { View, type StyleProp, type ViewStyle } from 'react-native';

import { useMixpanel } from '@/analytics/MixpanelProvider';
import type { BulkImport } from '@/api/records/bulkImport';
import { ACTIONS, CATEGORIES, ENTITY, EVENTS, VARIANT } from '@/constants/analytics';
import { ROUTES } from '@/constants/routes';
import { Button } from '@/design-system/buttons/Button';
import { cardStyles } from '@/design-system/cards/cardStyles';
import { DottedLine } from '@/design-system/text/DottedLine';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { getImportData } from '@/store/bulkImports/model/getImportData';
import { isMappedImport } from '@/store/bulkImports/model/importLines';
import { defineMessages } from '@/utils/defineMessages';
import { decodeHtmlEntities } from '@/utils/texts/htmlEntities';
import { useBulkEditMode } from '@/widgets/selection/BulkEditModeProvider';
import { useBottleInfo } from '@/widgets/wine/bottleLists/useBottleInfo';
import { BulkActionWineCard } from '@/widgets/wine/cards/BulkActionWineCard';
import { getWineTitle } from '@/widgets/wine/cards/getWineTitle';

import { ImportActionMenu } from './ImportActionMenu';
import { MatchSummary } from './MatchSummary';

const messages = defineMessages({
  unidentified: { defaultMessage: 'Unidentified Wine', id: 'p9a3qfs4' },
  identify: { defaultMessage: 'Identify Wine', id: '+wtg2csy' },
});

const IDENTIFY_LABEL = 'identify wine';

const CERTAIN = 100;

/** The wine of a line, and who identified it. Renders nothing if the line has no name at all. */
function ImportMatch({ line }: { line: BulkImport }) {
  const styles = getStyles(useCustomTheme());
  const { PremapScore, PremapTopWine, Reviewed, UserWine1, WineMap } = line;
  const isMapped = isMappedImport(line);
  const known = isMapped ? WineMap : UserWine1;
  // `PremapTopWine` remains the service's guess after the member has chosen another wine.
  const label = (Reviewed ? known : PremapTopWine || known) || UserWine1;
  if (!label) return null;
  return (
    <View style={styles.match}>
      <MatchSummary
        accessibilityLabel={decodeHtmlEntities(`wine match: ${label}${Reviewed ? '. mapped by user' : ''}`)}
        label={label}
        mappedByUser={Reviewed}
        score={PremapScore || (isMapped ? CERTAIN : undefined)}
      />
    </View>
  );
}

type ImportWineCardProps = {
  bulkImport: BulkImport;
  isSelected?: boolean;
  /** The chosen wine is being saved. */
  isMapping: boolean;
  onSelect: (iBulkImport: number) => void;
  onPress?: (bulkImport: BulkImport) => void;
  onIdentify: (bulkImport: BulkImport) => void;
  style?: StyleProp<ViewStyle>;
};

function ImportWineCardContent({
  bulkImport,
  isSelected = false,
  isMapping,
  onSelect,
  onPress,
  onIdentify,
  style,
}: ImportWineCardProps) {
  const { iBulkImport, ImportBatchId, ImageName, iWine, PremapScore, UserWine1, Vintage, WineMap } = bulkImport;
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  const { formatMessage } = useIntl();
  const { track } = useMixpanel();
  const { isEditing } = useBulkEditMode();
  const isMapped = isMappedImport(bulkImport);
  const wineName = isMapped && (WineMap || UserWine1);
  const title = wineName ? getWineTitle(wineName, Vintage) : formatMessage(messages.unidentified);

  const bottleData = getImportData(bulkImport);
  const { bottleInfo = '' } = useBottleInfo({
    bottleData,
    scope: bottleData.scope,
    priceCurrency: bulkImport.BottleCostCurrency,
  });

  const select = () => {
    track(EVENTS.PRESS_ITEM_CARD, {
      screen_name: ROUTES.BULK_IMPORT_REVIEW,
      category: CATEGORIES.BULK_ACTION,
      action: ACTIONS.PRESS,
      entity: ENTITY.ITEM_CARD,
      variant: VARIANT.BULK_EDIT,
      state: isSelected ? 'selected' : 'unselected',
      iWine,
      match: PremapScore,
      parsed_string: UserWine1,
    });
    onSelect(iBulkImport);
  };
  const identify = () => onIdentify(bulkImport);

  const identifyButton = (
    <Button
      accessibilityHint="opens wine search to identify this wine"
      accessibilityLabel={IDENTIFY_LABEL}
      icon="MagnifyingGlass"
      iconSize={16}
      label={formatMessage(messages.identify)}
      onPress={identify}
      size="sm"
      style={styles.identify}
      variant="secondary"
    />
  );

  return (
    <BulkActionWineCard
      accessibilityHint={isMapped ? 'double tap to view wine details' : 'double tap to identify wine'}
      accessibilityLabel={decodeHtmlEntities(`${title}. ${bottleInfo}`)}
      accessibilityRole="button"
      actionMenu={
        <ImportActionMenu
          bulkImportId={iBulkImport}
          importBatchId={ImportBatchId}
          isMapped={isMapped}
          navigateToIdentifyWine={identify}
          navigateToReplaceWine={identify}
        />
      }
      bottleInfo={<DottedLine color={theme.colors.gray[500]} text={bottleInfo} variant="bodySmall" />}
      cardFooter={!isMapped && identifyButton}
      cardHeader={<ImportMatch line={bulkImport} />}
      imageUrl={ImageName}
      isEditing={isEditing}
      isSelectable={isMapped}
      isSelected={isSelected}
      loading={isMapping}
      onPress={isMapped && !isEditing && onPress ? () => onPress(bulkImport) : undefined}
      onSelect={select}
      style={style}
      title={title}
    />
  );
}

export const ImportWineCard = memo(ImportWineCardContent);

const { paddingLeft, paddingRight } = cardStyles.collectionCardPadding;

const getStyles = themed(({ spacing }) => ({
  // The card has less padding on the right, because of its menu.
  match: { marginRight: paddingLeft - paddingRight },
  identify: { marginTop: spacing.smaller },
}));
