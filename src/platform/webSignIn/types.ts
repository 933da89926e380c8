type WebMember = { name: string; passwordHash: string };

/** Asks the web site for a token that signs the member's browser in once. */
export type FetchWebSignInToken = (member: WebMember) => Promise<string | undefined>;
