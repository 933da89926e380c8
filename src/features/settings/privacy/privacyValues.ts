import type { PrivacySettings, PrivacySettingsResponse } from '@/api/records/settings';
import { AcceptComments, Browseable, ProfileDisplay } from '@/constants/privacy';

export type PrivacyValues = {
  /** Who can view the cellar. */
  browseable: Browseable;
  hideBottleCount: boolean;
  profileDisplay: ProfileDisplay;
  realName: boolean;
  acceptComments: AcceptComments;
};

const DEFAULT_VALUES: PrivacyValues = {
  browseable: Browseable.ALL_REGISTERED,
  hideBottleCount: false,
  profileDisplay: ProfileDisplay.ALL_REGISTERED,
  realName: false,
  acceptComments: AcceptComments.ALL_REGISTERED,
};

/** Members who can view the cellar can count the bottles anyway. */
export const canHideBottleCount = ({ browseable }: Pick<PrivacyValues, 'browseable'>) =>
  browseable === Browseable.FRIENDS || browseable === Browseable.NO_ONE;

/** `level` is the visibility of the cellar. The response doesn't contain it, only the member's profile does. */
export function getStartValues(response: PrivacySettingsResponse, level: Browseable | undefined): PrivacyValues {
  const browseable = level ?? DEFAULT_VALUES.browseable;
  return {
    browseable,
    // Ignores a flag from when fewer members could view the cellar: restricting it again must not hide the count too.
    hideBottleCount: canHideBottleCount({ browseable }) && response.HideBottleCount === true,
    profileDisplay: response.ProfileDisplay ?? DEFAULT_VALUES.profileDisplay,
    realName: response.fRealName === true,
    acceptComments: response.GS_AcceptComments ?? DEFAULT_VALUES.acceptComments,
  };
}

export const toPrivacySettings = (values: PrivacyValues): PrivacySettings => ({
  acceptComments: values.acceptComments,
  profileDisplay: values.profileDisplay,
  browseable: values.browseable,
  realName: values.realName ? 1 : 0,
  hideBottleCount: values.hideBottleCount ? 1 : 0,
});
