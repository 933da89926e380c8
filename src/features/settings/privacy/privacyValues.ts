import type { PrivacySettings, PrivacySettingsResponse } from '@/api/records/settings';
import { AcceptComments, Browseable, ProfileDisplay } from '@/constants/privacy';

export type PrivacyValues = {
  /** Who may look into the cellar. */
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

/** Whoever may look into the cellar can count the bottles. */
export const canHideBottleCount = ({ browseable }: Pick<PrivacyValues, 'browseable'>) =>
  browseable === Browseable.FRIENDS || browseable === Browseable.NO_ONE;

/** The service tells the level of the cellar with the member's profile only. */
export function getStartValues(answer: PrivacySettingsResponse, level: Browseable | undefined): PrivacyValues {
  const browseable = level ?? DEFAULT_VALUES.browseable;
  return {
    browseable,
    // It may still be set from a narrower choice, and must not come back with the next one.
    hideBottleCount: canHideBottleCount({ browseable }) && answer.HideBottleCount === true,
    profileDisplay: answer.ProfileDisplay ?? DEFAULT_VALUES.profileDisplay,
    realName: answer.fRealName === true,
    acceptComments: answer.GS_AcceptComments ?? DEFAULT_VALUES.acceptComments,
  };
}

export const toPrivacySettings = (values: PrivacyValues): PrivacySettings => ({
  acceptComments: values.acceptComments,
  profileDisplay: values.profileDisplay,
  browseable: values.browseable,
  realName: values.realName ? 1 : 0,
  hideBottleCount: values.hideBottleCount ? 1 : 0,
});
