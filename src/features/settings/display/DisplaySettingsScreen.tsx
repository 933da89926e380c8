import { useEffect } from 'react';
import { useIntl } from 'react-intl';

import { NOT_SPECIFIED, PriceDisplayOptions } from '@/constants/preferences';
import { testDisplaySettingsScreen } from '@/constants/testIds';
import { Card } from '@/design-system/cards/Card';
import { CardTitle } from '@/design-system/cards/CardTitle';
import { formStyles } from '@/design-system/forms/formStyles';
import { useDraft } from '@/design-system/forms/useDraft';
import { RadioGroup } from '@/design-system/inputs/choices/RadioGroup';
import { photoLibrary } from '@/platform/photoLibrary';
import { useSavedDraft } from '@/store/drafts/useSavedDraft';
import { fetchMyProfileThunk } from '@/store/members/profileThunks';
import { selectDisplaySettings } from '@/store/preferences/preferencesSlice';
import { withoutForegroundRefresh } from '@/store/preferences/withoutForegroundRefresh';
import { useAppDispatch, useAppSelector } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';
import { BottleLocationInput } from '@/widgets/bottles/fields/BottleLocationInput';
import { CodeDropDown } from '@/widgets/bottles/fields/CodeDropDown';
import { CurrencyInput } from '@/widgets/bottles/fields/CurrencyInput';
import { useStoreNameInput } from '@/widgets/bottles/fields/options/useStoreNameInput';
import { StoreInput } from '@/widgets/bottles/fields/StoreInput';
import { WhenMemberLoaded } from '@/widgets/members/WhenMemberLoaded';

import { SettingsForm } from '../SettingsForm';
import { SwitchRow } from '../SwitchRow';
import { useSaveSettings } from '../useSaveSettings';
import { DrinkabilityFormulaInput } from './DrinkabilityFormulaInput';
import { saveDisplaySettings, type DisplaySettingsForm } from './saveDisplaySettings';
import { useLocaleInput } from './useLocaleInput';

const messages = defineMessages({
  international: { defaultMessage: 'International', id: '0nUF/FLO' },
  internationalSubtitle: { defaultMessage: 'Select how information is displayed.', id: 'pgSTX50v' },
  locale: { defaultMessage: 'Date & Locale', id: '0ES+HzWX' },
  filterLocales: { defaultMessage: 'Filter locales...', id: 'ESKVtEkv' },
  filterCurrencies: { defaultMessage: 'Filter currencies...', id: 'KAWKIpsh' },
  prices: { defaultMessage: 'Price & Value', id: 'aXXpUm0Z' },
  pricesSubtitle: { defaultMessage: 'Select options for price and value data in your wine details.', id: 'ougRwpGX' },
  defaults: { defaultMessage: 'Defaults', id: 'x6K+RyCz' },
  defaultsSubtitle: { defaultMessage: 'Select default values for stores and location.', id: 'AGPn3gZv' },
  defaultStore: { defaultMessage: 'Default Store', id: 'pBEWCdcz' },
  filterStores: { defaultMessage: 'Filter stores...', id: 'e3l9iII3' },
  defaultLocation: { defaultMessage: 'Default Storage Location', id: 'ZKHx5fM0' },
  filterLocations: { defaultMessage: 'Filter locations...', id: 'deEDoR3v' },
  formula: { defaultMessage: 'Drinkability Formula', id: 'Xcw3QQj7' },
  formulaSubtitle: { defaultMessage: 'Select an algorithm to best match how you like to drink.', id: 'O3ZZ4aQS' },
  labelSearch: { defaultMessage: 'Label Search', id: '+EESFdnO' },
  saveToLibrary: { defaultMessage: 'Save label captures to camera roll', id: 'FX128pVc' },
  reset: { defaultMessage: 'Reset', id: 'jm/spnRS' },
});

const displayOptionMessages = defineMessages({
  both: { defaultMessage: 'Show price and value', id: 'EYSVWGMg' },
  price: { defaultMessage: 'Show price only', id: '3MHLHSdS' },
  value: { defaultMessage: 'Show value only', id: 'YQ0PNHQ+' },
  neither: { defaultMessage: 'Hide price and value', id: 'uMK9TyKF' },
});

const priceDisplayOptions = [
  { value: PriceDisplayOptions.PRICE_AND_VALUE, label: displayOptionMessages.both },
  { value: PriceDisplayOptions.PRICE_ONLY, label: displayOptionMessages.price },
  { value: PriceDisplayOptions.VALUE_ONLY, label: displayOptionMessages.value },
  { value: PriceDisplayOptions.HIDE, label: displayOptionMessages.neither },
];

const outcomes = defineMessages({
  saved: { defaultMessage: 'Successfully updated display settings.', id: 'KovSJ4qy' },
  failed: { defaultMessage: 'There was an error saving.', id: 'j7hT9PsY' },
});

export const DisplaySettingsScreen = () => (
  <WhenMemberLoaded>
    <DisplaySettings />
  </WhenMemberLoaded>
);

function useStoredSettings(): DisplaySettingsForm {
  const { localeId, currencyCode, defaultStore, ...others } = useAppSelector(selectDisplaySettings);
  const { options } = useStoreNameInput();
  const isAvailable = defaultStore === NOT_SPECIFIED || options.some(({ value }) => value === defaultStore);
  return { ...others, locale: localeId, currency: currencyCode, defaultStore: isAvailable ? defaultStore : '' };
}

function DisplaySettings() {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const stored = useStoredSettings();
  const draft = useSavedDraft<Partial<DisplaySettingsForm>>('displaySettings', 0);
  const { values, change, reset } = useDraft(stored, draft);
  const { isSaving, save } = useSaveSettings({ texts: outcomes, draft });
  const localeInput = useLocaleInput();

  // All settings are saved together: old ones would overwrite changes made elsewhere.
  useEffect(() => void dispatch(fetchMyProfileThunk()), [dispatch]);

  const onSaveToLibraryChange = async (isOn: boolean) => {
    if (!isOn || (await withoutForegroundRefresh(photoLibrary.requestPermissionToSave)))
      change({ saveToLibrary: isOn });
  };
  const onSubmit = () => void save(() => dispatch(saveDisplaySettings(values)));

  return (
    <SettingsForm
      onSubmit={onSubmit}
      secondarySubmitButtonProps={{
        disabled: isSaving,
        label: formatMessage(messages.reset),
        onPress: reset,
        size: 'sm',
        labelStyle: { textDecorationLine: 'underline' },
      }}
      submitting={isSaving}
      testID={testDisplaySettingsScreen}
    >
      <Card style={formStyles.section}>
        <CardTitle
          subtitle={formatMessage(messages.internationalSubtitle)}
          title={formatMessage(messages.international)}
        />
        <CodeDropDown
          addNew={false}
          label={formatMessage(messages.locale)}
          onChange={(locale) => change({ locale })}
          options={localeInput.options}
          selectSheetPlaceholder={formatMessage(messages.filterLocales)}
          selectSheetType="SelectListAndTextInput"
          value={values.locale}
        />
        <CurrencyInput
          defaultValue={stored.currency}
          onChange={(currency) => change({ currency })}
          selectSheetPlaceholder={formatMessage(messages.filterCurrencies)}
          value={values.currency}
        />
      </Card>
      <Card>
        <CardTitle subtitle={formatMessage(messages.pricesSubtitle)} title={formatMessage(messages.prices)} />
        <RadioGroup
          onChange={(priceDisplay) => change({ priceDisplay })}
          options={priceDisplayOptions.map(({ value, label }) => ({ value, label: formatMessage(label) }))}
          value={values.priceDisplay}
        />
      </Card>
      <Card style={formStyles.section}>
        <CardTitle subtitle={formatMessage(messages.defaultsSubtitle)} title={formatMessage(messages.defaults)} />
        <StoreInput
          addNew={false}
          label={formatMessage(messages.defaultStore)}
          onChange={(defaultStore) => change({ defaultStore })}
          selectSheetPlaceholder={formatMessage(messages.filterStores)}
          value={values.defaultStore}
        />
        <BottleLocationInput
          addNew={false}
          label={formatMessage(messages.defaultLocation)}
          onChange={(defaultStorageLocation) => change({ defaultStorageLocation })}
          selectSheetPlaceholder={formatMessage(messages.filterLocations)}
          value={values.defaultStorageLocation}
        />
      </Card>
      <Card>
        <CardTitle subtitle={formatMessage(messages.formulaSubtitle)} title={formatMessage(messages.formula)} />
        <DrinkabilityFormulaInput
          onValueChange={(drinkabilityFormula) => change({ drinkabilityFormula })}
          selectedValue={values.drinkabilityFormula}
        />
      </Card>
      <Card>
        <CardTitle title={formatMessage(messages.labelSearch)} />
        <SwitchRow
          label={formatMessage(messages.saveToLibrary)}
          onChange={(isOn) => void onSaveToLibraryChange(isOn)}
          value={values.saveToLibrary}
        />
      </Card>
    </SettingsForm>
  );
}
