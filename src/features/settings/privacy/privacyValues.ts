import type { PrivacySettings, PrivacySettingsResponse } from '@/api/records/settings';
import { AcceptComments, Browseable, ProfileDisplay } from '@/constants/privacy';
import { readNumber } from '@/utils/answers/readValue';

export type PrivacyValues = {
  /** Who may look into the cellar. */
  browseable: Browseable;
  hideBottleCount: boolean;
  profileDisplay: ProfileDisplay;
  realName: boolean;
  acceptComments: AcceptComments;
};

export const DEFAULT_VALUES: PrivacyValues = {
  browseable: Browseable.ALL_REGISTERED,
  hideBottleCount: false,
  profileDisplay: ProfileDisplay.ALL_REGISTERED,
  realName: false,
  acceptComments: AcceptComments.ALL_REGISTERED,
};

const ANSWER_FIELDS = ['GS_AcceptComments', 'ProfileDisplay', 'fRealName', 'HideBottleCount'];

/** Web pages and empty records can come as successful answers too. */
export const isPrivacyAnswer = (answer: unknown): answer is Partial<PrivacySettingsResponse> =>
  typeof answer === 'object' && answer !== null && ANSWER_FIELDS.some((field) => field in answer);

const readFlag = (value: unknown) => Boolean(readNumber(value) ?? value);

/** Whoever may look into the cellar can count the bottles. */
export const canHideBottleCount = ({ browseable }: Pick<PrivacyValues, 'browseable'>) =>
  browseable === Browseable.FRIENDS || browseable === Browseable.NO_ONE;

/** The service tells the level of the cellar with the member's profile only. */
export function getStartValues(answer: Partial<PrivacySettingsResponse>, browseable: unknown): PrivacyValues {
  const readLevel = <Field extends 'browseable' | 'profileDisplay' | 'acceptComments'>(field: Field, level: unknown) =>
    (readNumber(level) ?? DEFAULT_VALUES[field]) as PrivacyValues[Field];
  const cellar = { browseable: readLevel('browseable', browseable) };
  return {
    ...cellar,
    // It may still be set from a narrower choice, and must not come back with the next one.
    hideBottleCount: canHideBottleCount(cellar) && readFlag(answer.HideBottleCount),
    profileDisplay: readLevel('profileDisplay', answer.ProfileDisplay),
    realName: readFlag(answer.fRealName),
    acceptComments: readLevel('acceptComments', answer.GS_AcceptComments),
  };
}

export const toPrivacySettings = (values: PrivacyValues): PrivacySettings => ({
  acceptComments: values.acceptComments,
  profileDisplay: values.profileDisplay,
  browseable: values.browseable,
  realName: values.realName ? 1 : 0,
  hideBottleCount: values.hideBottleCount ? 1 : 0,
});
