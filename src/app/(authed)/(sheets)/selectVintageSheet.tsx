export { SelectVintageSheet as default } from '@/features/search/vintages/SelectVintageSheet';
