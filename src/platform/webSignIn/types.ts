type WebMember = { name: string; passwordHash: string };

/**
 * Fetches a one-time token that signs the member's browser in. Times out after four seconds: the member has pressed a
 * link and sees nothing yet, and browsers open no new window later than five seconds after a press.
 */
export type FetchWebSignInToken = (member: WebMember) => Promise<string | undefined>;
