export { NoteDeepLink as default } from '@/features/shell/links/deepLinks';
