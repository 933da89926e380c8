export { EditConsumedBottles as default } from '@/features/bottles/consume/EditConsumedBottles';
