import { configuration } from '@/platform/configuration';
import { attribution } from '@/platform/reports/attribution';

const { accountCreatedToken, bottlesAddedToken, reviewAddedToken } = configuration.adjust;

export const trackCreateAccount = () => attribution.trackEvent(accountCreatedToken);
export const trackAddBottles = () => attribution.trackEvent(bottlesAddedToken);
export const trackAddReview = () => attribution.trackEvent(reviewAddedToken);
