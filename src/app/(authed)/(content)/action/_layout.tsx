export { ActionLayout as default } from '@/features/actionQueue/ActionLayout';
