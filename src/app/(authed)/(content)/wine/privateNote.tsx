export { PrivateNote as default } from '@/features/notes/writing/PrivateNote';
