export { MyBottles as default } from '@/features/bottles/myBottles/MyBottles';
