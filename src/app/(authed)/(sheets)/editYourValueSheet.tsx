export { EditYourValueSheet as default } from '@/features/winePages/values/EditYourValueSheet';
