export { BetaFeaturesScreen as default } from '@/features/settings/beta/BetaFeaturesScreen';
