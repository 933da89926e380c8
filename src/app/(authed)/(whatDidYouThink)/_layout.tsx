export { WhatDidYouThinkLayout as default } from '@/shell/layouts/WhatDidYouThinkLayout';
