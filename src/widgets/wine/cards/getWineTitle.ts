import { formatVintage } from '@/utils/texts/formatVintage';

/** "2015 Quill Red"; the name alone without a vintage. */
export const getWineTitle = (wineName = '', vintage?: number) =>
  wineName && vintage ? `${formatVintage(vintage)} ${wineName}` : wineName;
