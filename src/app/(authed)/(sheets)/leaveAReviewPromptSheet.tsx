export { LeaveAReviewPromptSheet as default } from '@/features/engagement/reviewPrompt/LeaveAReviewPromptSheet';
