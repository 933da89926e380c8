import { omit } from 'es-toolkit/object/omit';
import { useMemo, useState } from 'react';
import { useIntl } from 'react-intl';

import { ROUTES } from '@/constants/routes';
import { Button } from '@/design-system/buttons/Button';
import { Card } from '@/design-system/cards/Card';
import { CardTitle } from '@/design-system/cards/CardTitle';
import { withConfirmationModal } from '@/design-system/dialogs/ConfirmationModalProvider';
import { formStyles } from '@/design-system/forms/formStyles';
import { useTextDraft } from '@/design-system/forms/useTextDraft';
import { InputWithLabel, type InputWithLabelProps } from '@/design-system/inputs/InputWithLabel';
import { PasswordInput } from '@/design-system/inputs/PasswordInput';
import { useAppPathName } from '@/navigation/currentRoute/useAppPathName';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { useSavedDraft } from '@/store/drafts/useSavedDraft';
import { selectMyProfile } from '@/store/members/usersSlice';
import { useAppSelector } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';
import { WhenMemberLoaded } from '@/widgets/members/WhenMemberLoaded';

import { SettingsForm } from '../SettingsForm';
import { getAccountValues, type AccountValues } from './accountValues';
import { useSaveAccount } from './useSaveAccount';

const messages = defineMessages({
  information: { defaultMessage: 'My Information', id: 'b+4wjKkH' },
  informationSubtitle: { defaultMessage: 'Your name and contact information.', id: 'u7KGa7ZG' },
  fullname: { defaultMessage: 'First and Last Name', id: 'O9Spjixy' },
  email: { defaultMessage: 'Email Address', id: 'xxQxLE+x' },
  name: { defaultMessage: 'Your Member Name', id: 'TjWRQbZ5' },
  userId: { defaultMessage: 'Member Number', id: '2fERstS6' },
  password: { defaultMessage: 'My Password', id: 'YxDA+GN2' },
  newPassword: { defaultMessage: 'New Password', id: 'Ev6SEFBk' },
  verifyPassword: { defaultMessage: 'Re-enter New Password', id: 'GkZiaDQ1' },
  passwordsDiffer: { defaultMessage: "Passwords don't match.", id: 'eN8rA9ov' },
  requestRemoval: { defaultMessage: 'Request Account Removal', id: 'TMNzf7qr' },
});

export const AccountSettingsScreen = withConfirmationModal(() => (
  <WhenMemberLoaded>
    <AccountSettings />
  </WhenMemberLoaded>
));

function useAccountDraft() {
  const draft = useSavedDraft<Partial<AccountValues>>('account', 0);
  return useMemo(
    () => ({
      ...draft,
      // Omits the passwords, which must not be stored.
      save: (changes: Partial<AccountValues>) => draft.save(omit(changes, ['newPassword', 'verifyPassword'])),
    }),
    [draft],
  );
}

function AccountSettings() {
  const { formatMessage } = useIntl();
  const openRoute = useOpenRoute();
  const profile = useAppSelector(selectMyProfile);
  const stored = getAccountValues(profile);
  const draft = useAccountDraft();
  const { values, errors, isRejected, change, showErrors } = useTextDraft(stored, draft);
  const { isSaving, save } = useSaveAccount({ stored, draft, showErrors });

  const [hasReentered, setHasReentered] = useState(false);
  const arePasswordsDifferent = values.newPassword !== values.verifyPassword;
  const mismatch = hasReentered && arePasswordsDifferent ? formatMessage(messages.passwordsDiffer) : undefined;

  const line = (field: keyof AccountValues) => ({
    errorText: errors[field],
    // Tracks the name of the field, because its content is private.
    analyticsMeta: { label: field },
    onChangeText: change(field),
    title: formatMessage(messages[field]),
    value: values[field],
  });

  return (
    <SettingsForm
      disabled={arePasswordsDifferent || isRejected}
      onSubmit={() => void save(values)}
      submitting={isSaving}
      testID="account-settings"
    >
      <Card style={formStyles.section}>
        <CardTitle subtitle={formatMessage(messages.informationSubtitle)} title={formatMessage(messages.information)} />
        <Line {...line('fullname')} autoCapitalize="words" autoComplete="name" />
        <Line {...line('email')} autoComplete="email" keyboardType="email-address" />
        <Line {...line('name')} autoComplete="username" />
        <Line disabled title={formatMessage(messages.userId)} value={String(profile.iUser)} />
      </Card>
      <Card style={formStyles.section}>
        <CardTitle title={formatMessage(messages.password)} />
        <Line {...line('newPassword')} errorText={errors.newPassword ?? mismatch} isPassword />
        <Line {...line('verifyPassword')} errorText={mismatch} isPassword onBlur={() => setHasReentered(true)} />
      </Card>
      <Card>
        <Button
          label={formatMessage(messages.requestRemoval)}
          mode="text"
          onPress={() => openRoute(ROUTES.REQUEST_ACCOUNT_REMOVAL)}
        />
      </Card>
    </SettingsForm>
  );
}

function Line({ isPassword = false, ...rest }: InputWithLabelProps & { isPassword?: boolean }) {
  const routeName = useAppPathName();
  const Input = isPassword ? PasswordInput : InputWithLabel;
  return (
    <Input
      // A newer profile can change the text at any time.
      alwaysPassByValue
      autoCapitalize="none"
      autoComplete={isPassword ? 'new-password' : 'off'}
      autoFocus={false}
      multiline={false}
      routeName={routeName}
      {...rest}
    />
  );
}
