export { AddTastingNote as default } from '@/features/notes/writing/AddTastingNote';
