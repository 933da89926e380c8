export { LandingScreen as default } from '@/features/signIn/LandingScreen';
