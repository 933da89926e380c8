export { LinksLayout as default } from '@/shell/links/LinksLayout';
