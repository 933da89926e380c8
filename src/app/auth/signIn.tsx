export { LogIn as default } from '@/features/signIn/LogIn';
