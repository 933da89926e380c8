import type { PageUrl } from './types';

export const pageUrl: PageUrl = { opened: undefined, saveTab: () => {} };
