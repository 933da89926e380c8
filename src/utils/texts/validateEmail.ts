import { z } from 'zod';

const email = z.email();

export const validateEmail = (text: string): boolean => email.safeParse(text).success;
