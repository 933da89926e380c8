import { z } from 'zod';

/** Zod ignores a plain `''`, and shows its own text. */
const withoutErrorText = { error: '' };

/** An empty field only disables the form's button. Phones' keyboards add the spaces around a text. */
export const requiredText = z.string().trim().min(1, withoutErrorText);

export const requiredPassword = z.string().min(1, withoutErrorText);
