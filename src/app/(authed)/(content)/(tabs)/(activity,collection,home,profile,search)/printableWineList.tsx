export { PrintableList as default } from '@/features/collection/printableList/PrintableList';
