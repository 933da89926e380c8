export { WhatDidYouThinkLayout as default } from '@/features/notes/WhatDidYouThinkLayout';
