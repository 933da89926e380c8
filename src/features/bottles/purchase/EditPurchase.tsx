import { useNavigation } from 'expo-router';
import { useCallback } from 'react';
import { useIntl } from 'react-intl';
import { View } from 'react-native';

import { purchaseDetails } from '@/api/records/purchase';
import { Card } from '@/design-system/cards/Card';
import { CardTitle } from '@/design-system/cards/CardTitle';
import { formStyles } from '@/design-system/forms/formStyles';
import { useSending } from '@/design-system/forms/useSending';
import { ScrollableStickyForm } from '@/design-system/scaffolding/ScrollableStickyForm';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useCloseScreens } from '@/navigation/opening/useCloseScreens';
import { jsonOf, integer } from '@/navigation/routeParams/rules';
import { withRouteParams } from '@/navigation/routeParams/withRouteParams';
import { useIsTabletLandscape } from '@/platform/deviceType/useIsTabletLandscape';
import { selectPurchaseById } from '@/store/collection/bottlesSlice';
import { getWinePurchasesThunk, updatePurchaseThunk } from '@/store/collection/bottleThunks';
import { refetchBottles, refetchBottlesOfWineThunk } from '@/store/collection/cellarThunks';
import { getUpdatePurchasePayload, type PurchaseFormValues } from '@/store/collection/model/bottleForms/buyingPayloads';
import { useSnackbar } from '@/store/messages/useSnackbar';
import { useAppDispatch, useAppSelector } from '@/store/store';
import { useLoadOnMount } from '@/store/useLoadOnMount';
import { fetchWineByIdThunk } from '@/store/wines/wineThunks';
import { defineMessages } from '@/utils/defineMessages';
import { messages as formMessages } from '@/widgets/bottles/form/messages';
import { PurchaseNoteField } from '@/widgets/bottles/form/sharedFields';
import { useShowValidationErrors } from '@/widgets/bottles/form/useShowValidationErrors';
import { useShowServiceErrors } from '@/widgets/bottles/form/useShowServiceErrors';
import { WineOfForm } from '@/widgets/wine/cards/WineOfForm';
import { useWine } from '@/widgets/wine/useWine';

import { BottlesPlaceholder } from '../BottlesPlaceholder';
import { DayField, PriceField, StoreField } from './fields';
import type { PurchaseToEdit } from './getDefaultValues';
import { usePurchaseForm } from './usePurchaseForm';

const messages = defineMessages({
  purchaseDetails: { defaultMessage: 'Purchase Details', id: 'ePNglk+9' },
  updated: { defaultMessage: 'Your purchase info has been updated.', id: 'O+dOQYmd' },
});

/** The fields that show the service's errors, by parameter. All of them are always visible. */
const ERROR_FIELDS = {
  bottleCost: 'bottleCost',
  bottleCostCurrency: 'bottleCostCurrency',
  deliveryDate: 'deliveryDate',
  purchaseDate: 'purchaseDate',
  purchaseNote: 'purchaseNote',
  storeName: 'storeName',
} as const;

type PurchaseOfWine = { wineId: number; purchase: PurchaseToEdit };

function EditPurchaseForm({ wineId, purchase }: PurchaseOfWine) {
  const styles = getStyles(useCustomTheme());
  const isTabletLandscape = useIsTabletLandscape();
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { sendOutcome } = useSnackbar();
  const navigation = useNavigation();
  const closeScreens = useCloseScreens();
  const wine = useWine({ iWine: wineId });
  const { defaultValues, form } = usePurchaseForm(purchase);
  const { control, formState, handleSubmit, satisfiesRules, sharedControl } = form;
  const { dirtyFields } = formState;
  useShowValidationErrors(form);
  const showServiceErrors = useShowServiceErrors<PurchaseFormValues>({ form, fields: ERROR_FIELDS });

  const leave = () => {
    // Also closes the list of purchases if the form was opened from there.
    const { routes, index } = navigation.getState() ?? { routes: [], index: 0 };
    closeScreens(routes[index - 1]?.name === 'index' ? 2 : 1);
  };

  const { status, send } = useSending({ leave });

  const save = (values: PurchaseFormValues) => {
    const payload = getUpdatePurchasePayload(values, dirtyFields);
    return send({
      request: () => dispatch(updatePurchaseThunk({ wineId, purchaseId: purchase.iPurchase, payload })).unwrap(),
      onSent() {
        sendOutcome({ type: 'info', position: 'top', message: formatMessage(messages.updated) });
        // Separately, because the whole collection may take seconds.
        void dispatch(refetchBottlesOfWineThunk(wineId));
        void dispatch(refetchBottles());
        // The wine's record contains what the member has paid.
        void dispatch(fetchWineByIdThunk(wineId));
      },
      onFailed: showServiceErrors,
    });
  };

  return (
    <ScrollableStickyForm
      buttonText={formatMessage(formMessages.save)}
      disabled={!satisfiesRules}
      onSubmit={() => void handleSubmit(save)()}
      scrollViewContentStyle={[formStyles.screenContainer, styles.content]}
      status={status}
    >
      <WineOfForm {...wine} iWine={wineId} pressable />
      <View style={[styles.page, !isTabletLandscape && styles.inset]}>
        <Card isResponsive={false} style={formStyles.section}>
          <CardTitle title={formatMessage(messages.purchaseDetails)} />
          <StoreField control={control} defaultValue={defaultValues.storeName} />
          <DayField control={control} label={formatMessage(formMessages.purchaseDateLabel)} name="purchaseDate" />
          <DayField control={control} label={formatMessage(formMessages.deliveryDate)} name="deliveryDate" />
          <PriceField control={control} />
          <PurchaseNoteField control={sharedControl} />
        </Card>
      </View>
    </ScrollableStickyForm>
  );
}

/** Starts with the current purchase: the URL keeps the one from when the form was opened, even after a save. */
function CurrentPurchase({ wineId, purchase }: PurchaseOfWine) {
  const dispatch = useAppDispatch();
  const current = useAppSelector((state) => selectPurchaseById(state, purchase.iPurchase));
  const load = useCallback(
    async () => getWinePurchasesThunk.fulfilled.match(await dispatch(getWinePurchasesThunk(wineId))),
    [dispatch, wineId],
  );
  const { isLoading } = useLoadOnMount(load, !current);
  if (isLoading) return <BottlesPlaceholder isLoading wineId={wineId} />;
  return <EditPurchaseForm purchase={current ?? purchase} wineId={wineId} />;
}

export const EditPurchase = withRouteParams(
  { wineId: integer, purchase: jsonOf(purchaseDetails) },
  ({ wineId, purchase }) => <CurrentPurchase key={purchase.iPurchase} purchase={purchase} wineId={wineId} />,
);

const getStyles = themed(({ spacing }) => ({
  // The page has its own padding.
  content: { gap: 0 },
  page: { paddingVertical: spacing.large },
  // Keeps a card with rounded corners off the screen's edges.
  inset: { paddingHorizontal: spacing.large },
}));
