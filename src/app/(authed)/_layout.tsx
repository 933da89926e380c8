export { SignedInLayout as default } from '@/features/shell/layouts/SignedInLayout';

export const unstable_settings = { anchor: '(content)' };
