export { InitalRouting as default } from '@/shell/InitalRouting';
