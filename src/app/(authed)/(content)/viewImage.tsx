export { ViewImageScreen as default } from '@/features/search/labelSearches/ViewImageScreen';
