export { EmailValidateDeepLink as default } from '@/shell/links/deepLinks';
