export { EmailVerification as default } from '@/features/engagement/emailVerification/EmailVerification';
