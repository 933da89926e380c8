export { EditPurchase as default } from '@/features/bottles/purchase/EditPurchase';
