export { NoteDeepLink as default } from '@/shell/links/deepLinks';
