export { Wrapper as default } from '@/shell/Wrapper';
