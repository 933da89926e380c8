import type { OwnProfile } from '@/store/members/defaultProfile';
import { decodeHtmlEntities } from '@/utils/texts/htmlEntities';

type Identity = Record<'fullname' | 'email' | 'name', string>;

export type AccountValues = Identity & Record<'newPassword' | 'verifyPassword', string>;

/** The fields as the service names them. */
export type AccountChanges = Partial<Identity & { password: string }>;

const toShownText = (text = '') => decodeHtmlEntities(text);

export const getAccountValues = ({ FullName, Email, Name }: Partial<OwnProfile>): AccountValues => ({
  fullname: toShownText(FullName),
  email: toShownText(Email),
  name: toShownText(Name),
  newPassword: '',
  verifyPassword: '',
});

/**
 * Returns the fields that differ from the profile, and those that an earlier request without a response may have
 * changed. Ignores emptied fields, and spaces around the others, which keyboards and pasted texts add.
 */
export function getAccountChanges(
  values: AccountValues,
  stored: AccountValues,
  unclear: readonly string[] = [],
): AccountChanges {
  const changes: AccountChanges = {};
  for (const field of ['fullname', 'email', 'name'] as const) {
    const text = values[field].trim();
    if (text && (values[field] !== stored[field] || unclear.includes(field))) changes[field] = text;
  }
  if (values.newPassword) changes.password = values.newPassword;
  return changes;
}

/** Ignores case: the service reports the member's own name as taken, in upper or lower case. */
export const isNameChanged = ({ name }: AccountChanges, stored: AccountValues) =>
  name !== undefined && name.toLowerCase() !== stored.name.toLowerCase();

export const toProfileFields = ({ fullname, email, name }: AccountChanges): Partial<OwnProfile> => ({
  ...(fullname && { FullName: fullname }),
  ...(email && { Email: email }),
  ...(name && { Name: name }),
});
