export { AddBottles as default } from '@/features/bottles/add/AddBottles';
