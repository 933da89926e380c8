import { useIntl } from 'react-intl';
import { Divider } from 'react-native-paper';

import { AcceptComments, Browseable, ProfileDisplay } from '@/constants/privacy';
import { testPrivacySettingsScreen } from '@/constants/testIds';
import { Card } from '@/design-system/cards/Card';
import { CardTitle } from '@/design-system/cards/CardTitle';
import { useDraft, type DraftStorage } from '@/design-system/forms/useDraft';
import { RadioGroup } from '@/design-system/inputs/choices/RadioGroup';
import { defineMessages } from '@/utils/defineMessages';

import { SettingsForm } from '../SettingsForm';
import { SwitchRow } from '../SwitchRow';
import { canHideBottleCount, type PrivacyValues } from './privacyValues';
import { useResetFormHeader } from './useResetFormHeader';

const messages = defineMessages({
  cellar: { defaultMessage: 'My Cellar', id: '1ZkdJ52G' },
  cellarSubtitle: { defaultMessage: 'Select who can view your cellar.', id: 'aPfEPLZl' },
  hideBottleCount: { defaultMessage: 'Hide my bottle count from others.', id: '7iQm6m+H' },
  profile: { defaultMessage: 'My Profile', id: 'YzZa8+Ib' },
  profileSubtitle: { defaultMessage: 'Select who can see your profile.', id: 'aC25zcwN' },
  realName: { defaultMessage: 'Include my real name in my profile.', id: 'jfQFNOxN' },
  reviews: { defaultMessage: 'My Reviews', id: 'uGDrXDdv' },
  reviewsSubtitle: { defaultMessage: 'Select who can comment on your reviews.', id: 'N/luDL0A' },
});

const levelNames = defineMessages({
  EVERYONE: { defaultMessage: 'Everyone', id: '2XDuH4iW' },
  ALL_REGISTERED: { defaultMessage: 'All registered users', id: '6c3O9DO/' },
  FRIENDS_AND_FOLLOWERS: { defaultMessage: 'Friends and Followers', id: 'y9zWEBvl' },
  FRIENDS: { defaultMessage: 'Friends only', id: 'sDy2ZK1L' },
  NO_ONE: { defaultMessage: 'No one', id: 'tcxpLXNH' },
});

type Levels<Level> = Partial<Record<keyof typeof levelNames, Level>>;

type PrivacySettingsFormProps = {
  defaultValues: PrivacyValues;
  draft: DraftStorage<PrivacyValues>;
  onSubmit: (values: PrivacyValues) => void;
  isSaving: boolean;
};

export function PrivacySettingsForm({ defaultValues, draft, onSubmit, isSaving }: PrivacySettingsFormProps) {
  const { formatMessage } = useIntl();
  const { values, change, reset } = useDraft(defaultValues, draft);
  useResetFormHeader(reset);

  const getOptions = <Level extends number>(levels: Levels<Level>) =>
    Object.entries(levels).map(([name, value]) => ({
      value,
      label: formatMessage(levelNames[name as keyof typeof levelNames]),
    }));

  return (
    <SettingsForm onSubmit={() => onSubmit(values)} submitting={isSaving} testID={testPrivacySettingsScreen}>
      <Card>
        <CardTitle subtitle={formatMessage(messages.cellarSubtitle)} title={formatMessage(messages.cellar)} />
        <RadioGroup
          // Resets the switch, so that restricting the cellar again later doesn't hide the count too.
          onChange={(browseable) =>
            change({ browseable, ...(!canHideBottleCount({ browseable }) && { hideBottleCount: false }) })
          }
          options={getOptions(Browseable)}
          value={values.browseable}
        />
        <Divider />
        <SwitchRow
          disabled={!canHideBottleCount(values)}
          label={formatMessage(messages.hideBottleCount)}
          onChange={(hideBottleCount) => change({ hideBottleCount })}
          value={values.hideBottleCount}
        />
      </Card>
      <Card>
        <CardTitle subtitle={formatMessage(messages.profileSubtitle)} title={formatMessage(messages.profile)} />
        <RadioGroup
          onChange={(profileDisplay) => change({ profileDisplay })}
          options={getOptions(ProfileDisplay)}
          value={values.profileDisplay}
        />
        <Divider />
        <SwitchRow
          label={formatMessage(messages.realName)}
          onChange={(realName) => change({ realName })}
          value={values.realName}
        />
      </Card>
      <Card>
        <CardTitle subtitle={formatMessage(messages.reviewsSubtitle)} title={formatMessage(messages.reviews)} />
        <RadioGroup
          onChange={(acceptComments) => change({ acceptComments })}
          options={getOptions(AcceptComments)}
          value={values.acceptComments}
        />
      </Card>
    </SettingsForm>
  );
}
