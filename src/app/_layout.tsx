export { Wrapper as default } from '@/features/shell/Wrapper';
