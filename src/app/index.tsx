export { InitalRouting as default } from '@/features/shell/InitalRouting';
