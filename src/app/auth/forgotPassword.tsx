export { ForgotPasswordScreen as default } from '@/features/signIn/ForgotPasswordScreen';
