export { ConsumeBottles as default } from '@/features/bottles/consume/ConsumeBottles';
