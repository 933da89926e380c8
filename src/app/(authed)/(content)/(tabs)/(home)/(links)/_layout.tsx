export { LinksLayout as default } from '@/features/shell/links/LinksLayout';
