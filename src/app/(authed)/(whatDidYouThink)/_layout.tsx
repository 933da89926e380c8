export { WhatDidYouThinkLayout as default } from '@/shell/layouts/sheets/WhatDidYouThinkLayout';
