export { BottleDetailsRedesign as default } from '@/features/bottles/edit/BottleDetailsRedesign';
