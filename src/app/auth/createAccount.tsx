export { CreateAccount as default } from '@/features/signIn/createAccount/CreateAccount';
