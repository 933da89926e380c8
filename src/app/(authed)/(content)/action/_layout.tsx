export { ActionLayout as default } from '@/shell/layouts/ActionLayout';
