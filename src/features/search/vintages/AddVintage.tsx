import { zodResolver } from '@hookform/resolvers/zod';
import { useController, useForm } from 'react-hook-form';
import { useIntl } from 'react-intl';
import { View } from 'react-native';
import { z } from 'zod';

import { addVintage } from '@/api/wines';
import { NON_VINTAGE } from '@/constants/bottles';
import { ROUTES } from '@/constants/routes';
import { testAddVintageInput, testAddVintageScreen } from '@/constants/testIds';
import { FormInput } from '@/design-system/forms/FormInput';
import { SwitchItem } from '@/design-system/forms/SwitchItem';
import { KeyboardDismiss } from '@/design-system/keyboard/KeyboardDismiss';
import { useColumnInset } from '@/design-system/scaffolding/useColumnInset';
import { BottomSheetScreenHeader } from '@/design-system/sheets/BottomSheetScreenHeader';
import { FooterButton } from '@/design-system/sheets/footers/FooterButton';
import { SheetScrollView } from '@/design-system/sheets/SheetScrollView';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useRunWhenFocused } from '@/navigation/currentRoute/useRunWhenFocused';
import { useScreenTitle } from '@/navigation/currentRoute/useScreenTitle';
import { useClaimedProps, useNonSerializablePropsContext } from '@/navigation/NonSerializablePropsProvider';
import { useGoBack } from '@/navigation/opening/useGoBack';
import { useGoBackOr } from '@/navigation/opening/useGoBackOr';
import { useNavigateToWineDetails } from '@/navigation/opening/useNavigateToWineDetails';
import { text, withDefault } from '@/navigation/routeParams/rules';
import { withRouteParams } from '@/navigation/routeParams/withRouteParams';
import { useSnackbar } from '@/store/messages/useSnackbar';
import { addVintageToResults } from '@/store/search/searchSlice';
import { useAppDispatch, useAppSelector } from '@/store/store';
import { selectVintages, selectWineById, updateWine } from '@/store/wines/winesSlice';
import { fetchVintagesThunk } from '@/store/wines/wineThunks';
import { defineMessages } from '@/utils/defineMessages';

const messages = defineMessages({
  title: { id: 'foYgRqnT', defaultMessage: 'Add Vintage' },
  description: { id: '+APxom7N', defaultMessage: 'Add a new vintage for this wine.' },
  vintage: { id: '0hWrM1Ct', defaultMessage: 'Vintage' },
  nonVintage: { id: 'lvR/RZNB', defaultMessage: 'Non-vintage (NV)' },
  submit: { id: 'wSZR47Y5', defaultMessage: 'Submit' },
  notBefore: { id: 'PuhYErsZ', defaultMessage: 'Vintages cannot be created for dates before 1700.' },
  notFuture: { id: 'SRws+mSk', defaultMessage: 'Vintages cannot be created for future dates.' },
});

const FIRST_YEAR = 1700;

function useVintageForm() {
  const { formatMessage } = useIntl();
  const rules = z
    .object({ vintage: z.string(), nv: z.boolean() })
    .refine(({ vintage, nv }) => nv || Number(vintage) >= FIRST_YEAR, {
      path: ['vintage'],
      message: formatMessage(messages.notBefore),
    })
    .refine(({ vintage, nv }) => nv || Number(vintage) <= new Date().getFullYear(), {
      path: ['vintage'],
      message: formatMessage(messages.notFuture),
    });
  return useForm({ defaultValues: { vintage: '', nv: false }, resolver: zodResolver(rules) });
}

/**
 * Creates the vintage and passes it to the opener's `onSubmit`, which closes the sheet. Without that, the page of the
 * new vintage opens.
 */
function useAddVintage(propStoreId: string) {
  const { claimAddVintageProps } = useNonSerializablePropsContext();
  const opener = useClaimedProps(claimAddVintageProps, propStoreId);
  const wine = useAppSelector((state) => (opener ? selectWineById(state, opener.iWine) : undefined));
  const isListLoaded = useAppSelector((state) => !!opener && selectVintages(state, opener.iWine).length > 0);
  const dispatch = useAppDispatch();
  const goBack = useGoBack();
  const { navigateToWineDetails } = useNavigateToWineDetails();
  const { sendDefaultErrorMessage } = useSnackbar();
  const runWhenFocused = useRunWhenFocused();

  const openAddedVintage = ({ iWine }: { iWine: number }) => {
    goBack();
    navigateToWineDetails({ iWine, shouldPush: true });
  };

  const submit = async (vintage: number) => {
    if (!opener?.iWine) return;
    const iWine = (await addVintage(opener.iWine, { vintage }))?.iWine;
    if (iWine) dispatch(addVintageToResults({ of: opener.iWine, vintage: { iWine, Vintage: vintage } }));
    if (iWine && wine) {
      const Vintages = [...wine.Vintages, { iWine, Vintage: vintage }];
      dispatch(updateWine({ iWine: wine.iWine, changes: { Vintages } }));
    }
    // The page below lists the vintages with more details than are known here.
    if (iWine && isListLoaded) void dispatch(fetchVintagesThunk(opener.iWine));
    if (!iWine) return sendDefaultErrorMessage();
    runWhenFocused(() => (opener.onSubmit ?? openAddedVintage)({ iWine }));
  };

  return { opener, submit };
}

function VintageForm({ propStoreId }: { propStoreId: string }) {
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  const inset = useColumnInset();
  const { formatMessage } = useIntl();
  const { opener, submit } = useAddVintage(propStoreId);
  const { control, clearErrors, formState, handleSubmit, setValue } = useVintageForm();
  const { field: nv } = useController({ control, name: 'nv' });
  const { isSubmitting } = formState;

  const title = formatMessage(messages.title);
  useScreenTitle(title);

  const toggleNonVintage = () => {
    nv.onChange(!nv.value);
    setValue('vintage', '');
    clearErrors('vintage');
  };

  if (!opener?.iWine) return <NoWineToExtend />;

  const label = formatMessage(messages.nonVintage);
  return (
    <KeyboardDismiss style={styles.sheet}>
      <BottomSheetScreenHeader style={inset} title={title} />
      <SheetScrollView contentContainerStyle={[styles.content, inset]} testID={testAddVintageScreen}>
        <View style={styles.column}>
          <Text color={theme.colors.gray[700]}>{formatMessage(messages.description)}</Text>
          <FormInput
            alwaysPassByValue
            control={control}
            disabled={nv.value || isSubmitting}
            hasMaxLengthLabel={false}
            keyboardType="numeric"
            maxLength={4}
            name="vintage"
            placeholder={nv.value ? label : formatMessage(messages.vintage)}
            testID={testAddVintageInput}
          />
          <SwitchItem disabled={isSubmitting} label={label} onToggle={toggleNonVintage} value={nv.value} />
        </View>
      </SheetScrollView>
      <FooterButton
        label={formatMessage(messages.submit)}
        loading={isSubmitting}
        onPress={() => void handleSubmit((form) => submit(form.nv ? NON_VINTAGE : Number(form.vintage)))()}
        style={inset}
      />
    </KeyboardDismiss>
  );
}

function NoWineToExtend() {
  useGoBackOr(`/${ROUTES.HOME}`);
  return null;
}

export const AddVintage = withRouteParams({ propStoreId: withDefault(text, '') }, ({ propStoreId }) =>
  propStoreId ? <VintageForm key={propStoreId} propStoreId={propStoreId} /> : <NoWineToExtend />,
);

const getStyles = themed(({ colors, spacing }) => ({
  sheet: { backgroundColor: colors.surface, flex: 1 },
  content: { paddingVertical: spacing.large },
  column: { gap: spacing.large },
}));
