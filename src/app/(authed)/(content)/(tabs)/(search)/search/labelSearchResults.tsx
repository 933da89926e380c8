export { LabelSearchResultsScreen as default } from '@/features/search/labelSearches/LabelSearchResultsScreen';
