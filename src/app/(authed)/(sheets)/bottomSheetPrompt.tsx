export { BottomSheetPromptWithModal as default } from '@/features/engagement/prompt/BottomSheetPrompt';
