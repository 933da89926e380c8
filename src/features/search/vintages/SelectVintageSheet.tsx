import { useIntl } from 'react-intl';
import { View } from 'react-native';

import { useMixpanel } from '@/analytics/MixpanelProvider';
import { ACTIONS, CATEGORIES, CONTAINER_NAME, ENTITY, EVENTS } from '@/constants/analytics';
import { ROUTES } from '@/constants/routes';
import { Button } from '@/design-system/buttons/Button';
import { Card } from '@/design-system/cards/Card';
import { CardTitle } from '@/design-system/cards/CardTitle';
import { useColumnInset } from '@/design-system/scaffolding/useColumnInset';
import { BottomSheetScreenHeader } from '@/design-system/sheets/BottomSheetScreenHeader';
import { SheetScrollView } from '@/design-system/sheets/SheetScrollView';
import { containerStyles } from '@/design-system/text/containerStyles';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useScreenTitle } from '@/navigation/currentRoute/useScreenTitle';
import { useNonSerializablePropsContext } from '@/navigation/NonSerializablePropsProvider';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { useGoBack } from '@/navigation/opening/useGoBack';
import { useGoBackOr } from '@/navigation/opening/useGoBackOr';
import type { ReadParams } from '@/navigation/routeParams/readRouteParams';
import { oneOf, optional, text, integer, withDefault } from '@/navigation/routeParams/rules';
import { withRouteParams } from '@/navigation/routeParams/withRouteParams';
import { useMapImport } from '@/store/bulkImports/useMapImport';
import { defineMessages } from '@/utils/defineMessages';
import { WineData } from '@/widgets/wine/cards/WineData';
import { useWine } from '@/widgets/wine/useWine';
import { WinePlaceholder } from '@/widgets/wine/WinePlaceholder';

import { getVintagesOfWine } from './getVintagesOfWine';
import { VintageTable } from './VintageTable';

const messages = defineMessages({
  edit: { id: 'selectVintageSheet.title.editBottle', defaultMessage: 'Vintage' },
  add: { id: 'selectVintageSheet.title.addBottles', defaultMessage: 'Add Bottles' },
  select: { id: 'selectVintageSheet.title.selectVintage', defaultMessage: 'Select Vintage' },
  addVintage: { id: 'selectVintageSheet.button.addVintage', defaultMessage: 'Add Vintage' },
});

const routeParams = {
  iWine: withDefault(integer, 0),
  propsId: optional(text),
  vintageSelectionMode: withDefault(oneOf(['edit', 'add']), 'add'),
  vintage: optional(integer),
};

/** Passes the wine of the selected vintage to the opener. Only once, because that closes the sheet. */
function useVintageChoice(iWine: number, propsId?: string) {
  const mapImport = useMapImport();
  const openRoute = useOpenRoute();
  const { track } = useMixpanel();
  const { claimAddVintageProps, storeAddVintageProps } = useNonSerializablePropsContext();

  const choose = (chosen: number) => {
    const opener = claimAddVintageProps(propsId);
    if (!opener?.onSubmit) return;
    const { bulkImportId, onSubmit } = opener;
    if (bulkImportId) void mapImport({ bulkImportId, iWine: chosen });
    onSubmit({ iWine: chosen });
  };

  const addVintage = () => {
    const propStoreId = storeAddVintageProps({
      iWine,
      onSubmit: (added) => claimAddVintageProps(propsId)?.onSubmit?.(added),
    });
    track(EVENTS.PRESS_ADD_VINTAGE, {
      screen_name: ROUTES.SELECT_VINTAGE_SHEET,
      category: CATEGORIES.BULK_ACTION,
      action: ACTIONS.PRESS,
      entity: ENTITY.ADD_VINTAGE,
      container_name: CONTAINER_NAME.SEARCH_WINE_SHEET,
    });
    openRoute(ROUTES.ADD_VINTAGE, { propStoreId });
  };

  return { choose, addVintage };
}

function VintagesOfWine({ iWine, propsId, vintageSelectionMode, vintage }: ReadParams<typeof routeParams>) {
  const styles = getStyles(useCustomTheme());
  const inset = useColumnInset();
  const { formatMessage } = useIntl();
  const goBack = useGoBack();
  const { wine, card, ...fetch } = useWine({ iWine });
  const { choose, addVintage } = useVintageChoice(iWine, propsId);

  const canAdd = vintageSelectionMode === 'add';
  const title = formatMessage(canAdd ? messages.add : messages.edit);
  useScreenTitle(title);

  const renderWine = () => (
    <>
      <WineData {...card} fullwidth vintage={undefined} />
      <Card>
        <CardTitle title={formatMessage(messages.select)} withBottomBorder />
        <VintageTable
          identifiedVintage={vintage}
          onPressVintage={(chosen) => chosen.iWine && choose(chosen.iWine)}
          vintages={getVintagesOfWine(wine)}
        />
        {canAdd && (
          <Button
            icon="PlusCircle"
            label={formatMessage(messages.addVintage)}
            mode="text"
            onPress={addVintage}
            style={styles.addVintage}
            testID="add-vintage-button"
          />
        )}
      </Card>
    </>
  );

  return (
    <View style={styles.sheet}>
      <BottomSheetScreenHeader onPressClose={goBack} style={inset} title={title} />
      <SheetScrollView contentContainerStyle={styles.content} hasBottomInset>
        <View style={containerStyles.parentSectionContainer}>
          {wine ? renderWine() : <WinePlaceholder {...fetch} />}
        </View>
      </SheetScrollView>
    </View>
  );
}

function NoWineToShow() {
  useGoBackOr(`/${ROUTES.HOME}`);
  return null;
}

export const SelectVintageSheet = withRouteParams(routeParams, (params) =>
  params.iWine ? <VintagesOfWine key={params.iWine} {...params} /> : <NoWineToShow />,
);

const getStyles = themed(({ colors, spacing }) => ({
  sheet: { backgroundColor: colors.gray[50], flex: 1 },
  content: { paddingVertical: spacing.large },
  addVintage: { alignSelf: 'center' },
}));
