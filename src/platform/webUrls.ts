import { configuration } from './configuration';

/** Part of the QR codes on bottles, whichever service the build uses. */
export const PUBLIC_WEB_SITE = 'https://www.quorvel.com';

export const DESKTOP_BASE_URL = configuration.qv.desktopBaseURI || PUBLIC_WEB_SITE;
export const SHARE_BASE_URL = configuration.qv.edgeUrl || 'https://share.quorvel.com';

/** Whether a `URL`'s hostname is the service's domain or a subdomain of it. */
export const isServiceHost = (hostname: string) => `.${hostname}`.endsWith(`.${configuration.qv.domain}`);

/** Hosts of the members' pages. The app has a screen for many of them. */
export const WEB_HOSTS = [
  DESKTOP_BASE_URL,
  PUBLIC_WEB_SITE,
  `https://${configuration.qv.domain}`,
  'https://dev.quorvel.com',
];

export const ABOUT_US_URL = `${DESKTOP_BASE_URL}/m/about`;
export const PRIVACY_POLICY_URL = `${DESKTOP_BASE_URL}/m/privacy`;
export const MOBILE_APP_URL = `${DESKTOP_BASE_URL}/m/app`;
export const TERMS_URL = `${DESKTOP_BASE_URL}/m/terms`;
export const PRINT_WINE_LIST = `${DESKTOP_BASE_URL}/winelist.asp`;
/** Where the member sets up content from partner publications. */
export const SUBSCRIPTION_URL = `${DESKTOP_BASE_URL}/getContent.asp`;

/** Shared links are one of these, followed by "/" and the id. */
export const WINE_URL = `${SHARE_BASE_URL}/wine`;
export const PROFILE_URL = `${SHARE_BASE_URL}/profile`;
export const REVIEW_URL = `${SHARE_BASE_URL}/note`;

export const FORUM_URL = configuration.qv.forumUrl;

/** Articles are this URL followed by their path. */
export const SUPPORT_URL = configuration.qv.supportUrl;
export const ADD_VIA_RECEIPT_FAQ_URL = `${SUPPORT_URL}article/75-add-via-receipt`;
export const ADDING_WINES_FAQ_URL = `${SUPPORT_URL}article/19-adding-new-wines`;
export const BULK_IMPORT_FAQ_URL = `${SUPPORT_URL}article/26-migrating-from-another-system`;
export const VALUATION_FAQ_URL = `${SUPPORT_URL}article/20-automatic-cellar-valuation`;

/** Followed by the wine's id at Wine Market Journal. */
export const AUCTION_PRICES_URL = `${configuration.qv.auctionPricesUrl}/winesearch/lookup/`;

// Third-party pages. Don't use the service's domain for them: its pages open with the member signed in.
export const FRILL_URL = 'https://quorvel.frill.co';
export const HIRING_URL = 'https://www.linkedin.com/company/quorvel/jobs';
export const FACEBOOK_URL = 'https://www.facebook.com/quorvel';
export const TWITTER_URL = 'https://twitter.com/quorvel';
export const INSTAGRAM_URL = 'https://www.instagram.com/quorvel';
export const LINKEDIN_URL = 'https://www.linkedin.com/company/quorvel';

export const SUPPORT_EMAIL = 'support@quorvel.com';
/** The team that adds new wines. */
export const WINE_TEAM_EMAIL = 'wines@quorvel.com';
/** The team that corrects the wines' data. */
export const EDITORS_EMAIL = 'editors@quorvel.com';
/** For feedback on unfinished features. */
export const BETA_PROGRAM_EMAIL = 'beta@quorvel.com';
