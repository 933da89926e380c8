export { TastingNoteComments as default } from '@/features/notes/comments/TastingNoteComments';
