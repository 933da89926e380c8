import { Fragment, useRef } from 'react';
import { useForm, useWatch } from 'react-hook-form';
import { View } from 'react-native';
import { useIntl } from 'react-intl';

import { DEBOUNCE_TIME_MS } from '@/constants/interaction';
import { TitledTile } from '@/design-system/cards/TitledTile';
import { NextFrame } from '@/design-system/scaffolding/NextFrame';
import { ScrollableStickyForm } from '@/design-system/scaffolding/ScrollableStickyForm';
import { containerStyles } from '@/design-system/text/containerStyles';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useLinking } from '@/navigation/webPages/useLinking';
import { PRINT_WINE_LIST } from '@/platform/webUrls';
import { selectPrintWineListPreferences, setPrintWineListPreferences } from '@/store/preferences/preferencesSlice';
import { useAppDispatch, useAppSelector } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';

import { font, format, inclusion, inventory, notesReviews, price, sorting } from './formFields';
import { getFormField } from './getFormField';
import { getFieldsWithoutEffect, toForm, toPreferences, type PrintWineListForm } from './printWineListForm';

const messages = defineMessages({
  winesTitle: { defaultMessage: 'Wines and Format', id: 'eJgEsduv' },
  winesCaption: { defaultMessage: 'Configure your restaurant-style wine list.', id: 'zPPUM139' },
  optionsTitle: { defaultMessage: 'Options', id: 'NDV5MqT9' },
  optionsCaption: { defaultMessage: 'Customize information on your wine list.', id: 'ffLXUr5H' },
  print: { defaultMessage: 'Print Wine List', id: '31URDqGh' },
});

const options = [font, sorting, price, inventory, notesReviews];

function WineListForm() {
  const { formatMessage } = useIntl();
  const styles = getStyles(useCustomTheme());
  const dispatch = useAppDispatch();
  const { openUrl } = useLinking();
  const preferences = useAppSelector(selectPrintWineListPreferences);
  const { control, formState, handleSubmit } = useForm({ defaultValues: toForm(preferences) });
  const idleFields = useWatch({ control, compute: getFieldsWithoutEffect });

  const isOpening = useRef(false);

  const print = async (form: PrintWineListForm) => {
    if (isOpening.current) return;
    isOpening.current = true;
    dispatch(setPrintWineListPreferences(toPreferences(form)));
    await openUrl(PRINT_WINE_LIST, form);
    // Ignores the second press of a double tap, even if `openUrl` has resolved by then.
    setTimeout(() => (isOpening.current = false), DEBOUNCE_TIME_MS);
  };

  return (
    <ScrollableStickyForm
      buttonText={formatMessage(messages.print)}
      containerStyle={styles.background}
      footerButtonIcon="ArrowSquareIn"
      onSubmit={() => void handleSubmit(print)()}
      scrollViewContentStyle={styles.background}
      submitting={formState.isSubmitting}
    >
      <View style={[styles.tiles, containerStyles.maxWidthContainer]}>
        <TitledTile caption={formatMessage(messages.winesCaption)} title={formatMessage(messages.winesTitle)}>
          <View style={styles.fields}>{[inclusion, format].map((item) => getFormField({ item, control }))}</View>
        </TitledTile>
        <TitledTile caption={formatMessage(messages.optionsCaption)} title={formatMessage(messages.optionsTitle)}>
          <View style={styles.fields}>
            {options.map((item, index) => (
              <Fragment key={item.fieldName}>
                {index > 0 && <View style={styles.divider} />}
                {getFormField({ item, control })}
                {item.children?.map((child) =>
                  getFormField({ item: child, control, isDisabled: idleFields.includes(child.fieldName) }),
                )}
              </Fragment>
            ))}
          </View>
        </TitledTile>
      </View>
    </ScrollableStickyForm>
  );
}

/** Configures the wine list that the service's web site prints. */
export const PrintableList = () => (
  <NextFrame>
    <WineListForm />
  </NextFrame>
);

const getStyles = themed(({ colors, spacing }) => ({
  background: { backgroundColor: colors.background },
  tiles: { gap: spacing.base, padding: spacing.padding },
  fields: { gap: spacing.large, paddingTop: spacing.base },
  divider: { backgroundColor: colors.border, height: spacing.hairline },
}));
