export { SearchWineSheet as default } from '@/features/search/wineSheet/SearchWineSheet';
