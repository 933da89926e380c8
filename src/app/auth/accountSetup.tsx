export { AccountSetup as default } from '@/features/signIn/accountSetup/AccountSetup';
