import type { ProPublication } from '@/constants/reviewSources';

const logos: Partial<Record<string, number>> = {
  'Brambleby Review': require('@/assets/images/partners/brambleby-review.png') as number,
  'Quennick Letter': require('@/assets/images/partners/quennick-letter.png') as number,
  'Harrowfen Tastings': require('@/assets/images/partners/harrowfen-tastings.png') as number,
  'Dunmarrow Wine Post': require('@/assets/images/partners/dunmarrow-wine-post.png') as number,
  'Ossiter and Vale': require('@/assets/images/partners/ossiter-and-vale.png') as number,
  'Tarnholt Notes': require('@/assets/images/partners/tarnholt-notes.png') as number,
  'Velloway Guide': require('@/assets/images/partners/velloway-guide.png') as number,
  'Wrenshaw Almanac': require('@/assets/images/partners/wrenshaw-almanac.png') as number,
  'Maristow Panel': require('@/assets/images/partners/maristow-panel.png') as number,
  'Kestrelby Cellar Book': require('@/assets/images/partners/kestrelby-cellar-book.png') as number,
  'Lindorne Report': require('@/assets/images/partners/lindorne-report.png') as number,
  'Perrivale Quarterly': require('@/assets/images/partners/perrivale-quarterly.png') as number,
  'Abbotsmere Journal': require('@/assets/images/partners/abbotsmere-journal.png') as number,
  'Bellwick Bulletin': require('@/assets/images/partners/bellwick-bulletin.png') as number,
  'Crosswold Critic': require('@/assets/images/partners/crosswold-critic.png') as number,
  'Dovermoor Digest': require('@/assets/images/partners/dovermoor-digest.png') as number,
  'Elmsgarth Tables': require('@/assets/images/partners/elmsgarth-tables.png') as number,
  'Fallowgate Press': require('@/assets/images/partners/fallowgate-press.png') as number,
  'Greywater Scores': require('@/assets/images/partners/greywater-scores.png') as number,
  'Hollinside Wine': require('@/assets/images/partners/hollinside-wine.png') as number,
  'Ivelstone Index': require('@/assets/images/partners/ivelstone-index.png') as number,
  'Juniper Hythe': require('@/assets/images/partners/juniper-hythe.png') as number,
  'Kingsmarrow Taster': require('@/assets/images/partners/kingsmarrow-taster.png') as number,
  'Loxdale Listings': require('@/assets/images/partners/loxdale-listings.png') as number,
  'Merriscombe Mail': require('@/assets/images/partners/merriscombe-mail.png') as number,
  'Northolme Nose': require('@/assets/images/partners/northolme-nose.png') as number,
} satisfies Partial<Record<ProPublication, number>>;

const defaultLogo = require('@/assets/images/partners/default.png') as number;

export const getImageForPartner = (publication?: string): number => logos[publication ?? ''] ?? defaultLogo;
