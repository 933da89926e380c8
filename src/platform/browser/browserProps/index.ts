import type { BrowserProps } from './types';

export const browserProps: BrowserProps = () => ({});
