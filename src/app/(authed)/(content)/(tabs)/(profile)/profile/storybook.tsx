export { StoryBookScreen as default } from '@/features/catalogue/StoryBookScreen';
