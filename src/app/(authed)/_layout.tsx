export { SignedInLayout as default } from '@/shell/layouts/SignedInLayout';

export const unstable_settings = { anchor: '(content)' };
