import { attribution } from '@/platform/attribution';
import { configuration } from '@/platform/configuration';

const { accountCreatedToken, bottlesAddedToken, reviewAddedToken } = configuration.adjust;

export const trackCreateAccount = () => attribution.trackEvent(accountCreatedToken);
export const trackAddBottles = () => attribution.trackEvent(bottlesAddedToken);
export const trackAddReview = () => attribution.trackEvent(reviewAddedToken);
