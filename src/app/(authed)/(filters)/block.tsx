export { FilterBlockBottomSheet as default } from '@/features/collection/filters/blocks/FilterBlockBottomSheet';
