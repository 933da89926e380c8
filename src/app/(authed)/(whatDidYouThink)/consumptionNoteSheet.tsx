export { ConsumptionNoteSheet as default } from '@/features/notes/afterDrinking/ConsumptionNoteSheet';
