export { SearchCamera as default } from '@/features/camera/search/SearchCamera';
