export { EmailValidateDeepLink as default } from '@/features/shell/links/deepLinks';
