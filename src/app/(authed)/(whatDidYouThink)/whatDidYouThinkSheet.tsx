export { WhatDidYouThinkSheet as default } from '@/features/notes/afterDrinking/WhatDidYouThinkSheet';
