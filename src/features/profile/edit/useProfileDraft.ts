import { useState } from 'react';

import type { ProfileTexts } from '@/api/records/member';

import { getDefaultValues, type ProfileField, type ProfileFormValues } from './getDefaultValues';

type Texts = Partial<ProfileFormValues>;

const without = (texts: Texts, field: ProfileField): Texts => ({ ...texts, [field]: undefined });

/**
 * The texts of the form. All of them are saved, so those that the member hasn't changed follow the profile: it may be
 * older than one changed elsewhere when the form opens.
 */
export function useProfileDraft(profile: Partial<ProfileTexts>) {
  const held = getDefaultValues(profile);
  const [changes, setChanges] = useState<Texts>({});
  const [errors, setErrors] = useState<Texts>({});
  const [isRefused, setIsRefused] = useState(false);

  const fields = Object.keys(held) as ProfileField[];
  const values = Object.fromEntries(fields.map((field) => [field, changes[field] ?? held[field]])) as ProfileFormValues;

  return {
    values,
    errors,
    isDirty: fields.some((field) => values[field] !== held[field]),
    /** Until the member changes something, saving would be refused again. */
    isRefused,
    change: (field: ProfileField) => (text: string) => {
      setChanges((others) => (text === held[field] ? without(others, field) : { ...others, [field]: text }));
      setErrors((others) => without(others, field));
      setIsRefused(false);
    },
    showErrors: (refused: Texts) => {
      setErrors(refused);
      setIsRefused(Object.keys(refused).length > 0);
    },
  };
}
