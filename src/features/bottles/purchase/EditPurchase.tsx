import { useNavigation } from 'expo-router';
import { useState } from 'react';
import { useController, type Control } from 'react-hook-form';
import { useIntl } from 'react-intl';
import { View } from 'react-native';
import { z } from 'zod';

import { NOTE_LENGTHS } from '@/constants/notes';
import { testBottleCostInput } from '@/constants/testIds';
import { Card } from '@/design-system/cards/Card';
import { CardTitle } from '@/design-system/cards/CardTitle';
import { DropDown } from '@/design-system/forms/DropDown';
import { formStyles } from '@/design-system/forms/formStyles';
import { ErrorText } from '@/design-system/inputs/ErrorText';
import { InputLabel } from '@/design-system/inputs/InputLabel';
import { TextInput } from '@/design-system/inputs/TextInput';
import { ScrollableStickyForm } from '@/design-system/scaffolding/ScrollableStickyForm';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useAppPathName } from '@/navigation/currentRoute/useAppPathName';
import { useOnceInFront } from '@/navigation/currentRoute/useOnceInFront';
import { useCloseScreens } from '@/navigation/opening/useCloseScreens';
import { json, wholeNumber } from '@/navigation/routeParams/rules';
import { withRouteParams } from '@/navigation/routeParams/withRouteParams';
import { useIsTabletLandscape } from '@/platform/deviceType/useIsTabletLandscape';
import { updatePurchaseThunk } from '@/store/collection/bottleThunks';
import { fetchBottlesThunk } from '@/store/collection/cellarThunks';
import type { FormDate } from '@/store/collection/model/bottleForms/bottleFormValues';
import { getUpdatePurchasePayload, type PurchaseFormValues } from '@/store/collection/model/bottleForms/buyingPayloads';
import { readBottleFields } from '@/store/collection/model/bottles/readBottleFields';
import { selectUserDefaultStoreName } from '@/store/members/usersSlice';
import { useSnackbar } from '@/store/messages/useSnackbar';
import { selectDefaultCurrency } from '@/store/preferences/preferencesSlice';
import { useAppDispatch, useAppSelector } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';
import { BottleDateInput } from '@/widgets/bottles/fields/BottleDateInput';
import { PurchaseNoteInput } from '@/widgets/bottles/fields/notes/PurchaseNoteInput';
import { useCurrencyInput } from '@/widgets/bottles/fields/options/useCurrencyInput';
import { StoreInput } from '@/widgets/bottles/fields/StoreInput';
import { messages as formMessages } from '@/widgets/bottles/form/messages';
import { linkedFields, useBottleForm } from '@/widgets/bottles/form/useBottleForm';
import { useBottleRules } from '@/widgets/bottles/form/useBottleRules';
import { useShowRefusal } from '@/widgets/bottles/form/useShowRefusal';
import { getWineCardFields } from '@/widgets/wine/cards/getWineCardFields';
import { WineData } from '@/widgets/wine/cards/WineData';
import { useWine } from '@/widgets/wine/useWine';

import { getDefaultValues, type PurchaseToEdit } from './getDefaultValues';

const messages = defineMessages({
  purchaseDetails: { defaultMessage: 'Purchase Details', id: 'ePNglk+9' },
  price: { defaultMessage: 'Price (per bottle)', id: 'uapXAK4b' },
  priceLength: { defaultMessage: 'Please use at most {count, number} characters.', id: 'q6N4RQNJ' },
  currency: { defaultMessage: 'Currency', id: '55hdQy4u' },
  updated: { defaultMessage: 'Your purchase info has been updated.', id: 'O+dOQYmd' },
});

const LONGEST_PRICE = 25;

/** All of them are in sight. */
const REFUSED_FIELDS = {
  bottleCost: 'bottleCost',
  bottleCostCurrency: 'bottleCostCurrency',
  deliveryDate: 'deliveryDate',
  purchaseDate: 'purchaseDate',
  purchaseNote: 'purchaseNote',
  storeName: 'storeName',
} as const;

type PurchaseOfWine = { wineId: number; purchase: PurchaseToEdit };

function usePurchaseForm(purchase: PurchaseToEdit) {
  const { formatMessage } = useIntl();
  const rules = useBottleRules();
  const { currencies } = useCurrencyInput();
  const defaultStoreName = useAppSelector(selectUserDefaultStoreName);
  const defaultCurrency = useAppSelector(selectDefaultCurrency);
  // As the lists are when the screen opens: one that comes later changes nothing that the member sees.
  const [defaultValues] = useState(() => getDefaultValues({ purchase, currencies, defaultStoreName, defaultCurrency }));

  const amount = rules.amount({ cost: defaultValues.bottleCost ?? '' });
  const schema = z
    .object({
      purchaseDate: z.custom<FormDate>(),
      deliveryDate: z.custom<FormDate>(),
      bottleCost: z.preprocess(
        (cost = '') => ({ cost }),
        amount.refine(
          (price) => (price?.cost.length ?? 0) <= LONGEST_PRICE,
          formatMessage(messages.priceLength, { count: LONGEST_PRICE }),
        ),
      ),
      purchaseNote: rules.note(NOTE_LENGTHS.PURCHASE),
    })
    .superRefine(rules.dates);
  return { defaultValues, form: useBottleForm<PurchaseFormValues>({ defaultValues, schema }) };
}

function EditPurchaseForm({ wineId, purchase }: PurchaseOfWine) {
  const styles = getStyles(useCustomTheme());
  const isTabletLandscape = useIsTabletLandscape();
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { sendOutcome } = useSnackbar();
  const navigation = useNavigation();
  const closeScreens = useCloseScreens();
  const runOnceInFront = useOnceInFront();
  const { wine, imageUri } = useWine({ iWine: wineId });
  const { defaultValues, form } = usePurchaseForm(purchase);
  const { control, formState, handleSubmit, keepsRules } = form;
  const [isSaved, setIsSaved] = useState(false);
  const showRefusal = useShowRefusal<PurchaseFormValues>({ form, fields: REFUSED_FIELDS });

  const leave = () => {
    // The list of purchases from which the member came closes too.
    const { routes, index } = navigation.getState() ?? { routes: [], index: 0 };
    closeScreens(routes[index - 1]?.name === 'index' ? 2 : 1);
  };

  const save = async (values: PurchaseFormValues) => {
    const payload = getUpdatePurchasePayload(values);
    try {
      await dispatch(updatePurchaseThunk({ wineId, purchaseId: purchase.iPurchase, payload })).unwrap();
      setIsSaved(true);
      sendOutcome({ type: 'info', position: 'top', message: formatMessage(messages.updated) });
      void dispatch(fetchBottlesThunk());
      runOnceInFront(leave);
    } catch (failure) {
      showRefusal(failure);
    }
  };

  return (
    <ScrollableStickyForm
      buttonText={formatMessage(formMessages.save)}
      disabled={!keepsRules}
      onSubmit={() => void handleSubmit(save)()}
      scrollViewContentStyle={[formStyles.screenContainer, styles.content]}
      submitting={formState.isSubmitting || isSaved}
    >
      <WineData {...getWineCardFields(wine)} fullwidth iWine={wineId} imageUri={imageUri} pressable />
      <View style={[styles.page, !isTabletLandscape && styles.inset]}>
        <Card isResponsive={false} style={formStyles.section}>
          <CardTitle title={formatMessage(messages.purchaseDetails)} />
          <Store control={control} defaultValue={defaultValues.storeName} />
          <Day control={control} label={formatMessage(formMessages.purchaseDateLabel)} name="purchaseDate" />
          <Day control={control} label={formatMessage(formMessages.deliveryDate)} name="deliveryDate" />
          <Price control={control} />
          <Note control={control} />
        </Card>
      </View>
    </ScrollableStickyForm>
  );
}

type FieldProps = { control: Control<PurchaseFormValues> };

function Store({ control, defaultValue }: FieldProps & { defaultValue?: string }) {
  const { field, fieldState } = useController({ control, name: 'storeName' });
  return (
    <StoreInput
      defaultValue={defaultValue}
      error={fieldState.error?.message}
      onChange={field.onChange}
      value={field.value}
    />
  );
}

function Day({ control, name, label }: FieldProps & { name: 'purchaseDate' | 'deliveryDate'; label: string }) {
  const { field, fieldState } = useController({ control, name, rules: linkedFields[name] });
  return (
    <BottleDateInput
      error={fieldState.error?.message}
      label={label}
      onBlur={field.onBlur}
      onChange={field.onChange}
      value={field.value}
    />
  );
}

function Price({ control }: FieldProps) {
  const styles = getStyles(useCustomTheme());
  const { formatMessage } = useIntl();
  const screenName = useAppPathName();
  const { currencies, options, analyticsMeta } = useCurrencyInput();
  const cost = useController({ control, name: 'bottleCost' });
  const currency = useController({ control, name: 'bottleCostCurrency' });
  const errors = [cost.fieldState.error?.message, currency.fieldState.error?.message].filter(Boolean);

  const chooseCurrency = (code: string) =>
    currency.field.onChange(currencies.find(({ CurrencyCode }) => CurrencyCode === code));

  return (
    <View>
      <InputLabel>{formatMessage(messages.price)}</InputLabel>
      <View style={styles.row}>
        <TextInput
          accessibilityLabel={formatMessage(messages.price)}
          alwaysPassByValue
          analyticsMeta={{ screen_name: screenName }}
          contentStyle={styles.half}
          error={!!cost.fieldState.error}
          keyboardType="numeric"
          onBlur={cost.field.onBlur}
          onChangeText={cost.field.onChange}
          testID={testBottleCostInput}
          value={cost.field.value}
        />
        <View style={styles.half}>
          <DropDown
            analyticsMeta={analyticsMeta}
            error={!!currency.fieldState.error}
            options={options}
            setValue={chooseCurrency}
            title={formatMessage(messages.currency)}
            value={currency.field.value.CurrencyCode}
          />
        </View>
      </View>
      {errors.map((error) => (
        <ErrorText key={error}>{error}</ErrorText>
      ))}
    </View>
  );
}

function Note({ control }: FieldProps) {
  const { field, fieldState } = useController({ control, name: 'purchaseNote' });
  return <PurchaseNoteInput error={fieldState.error} onChange={field.onChange} value={field.value} />;
}

/** Corrects a purchase for all of its bottles. */
export const EditPurchase = withRouteParams(
  { wineId: wholeNumber, purchase: json<PurchaseToEdit>(({ iPurchase }) => Number.isInteger(iPurchase)) },
  ({ wineId, purchase }) => (
    <EditPurchaseForm key={purchase.iPurchase} purchase={readBottleFields(purchase)} wineId={wineId} />
  ),
);

const getStyles = themed(({ spacing }) => ({
  // The page brings its own space.
  content: { gap: 0 },
  page: { paddingVertical: spacing.large },
  // A card with corners of its own stands clear of the screen's edges.
  inset: { paddingHorizontal: spacing.large },
  row: { flexDirection: 'row', gap: spacing.large },
  half: { flex: 1 },
}));
