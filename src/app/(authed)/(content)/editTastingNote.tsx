export { EditTastingNote as default } from '@/features/notes/writing/EditTastingNote';
