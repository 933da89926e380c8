export { InsightsScreen as default } from '@/features/assistant/insights/InsightsScreen';
