import type { UseEndEditing } from './types';

export const useEndEditing: UseEndEditing = (handlers) => handlers;
