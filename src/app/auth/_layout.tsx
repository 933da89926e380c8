export { AuthLayout as default } from '@/features/signIn/AuthLayout';
