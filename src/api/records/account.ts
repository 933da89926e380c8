/** Body of POST `/users`. */
export type NewAccount = {
  fullname: string;
  email: string;
  /** The name by which the member signs in. */
  user: string;
  acceptTerms: '1';
  locale: string;
  password: string;
  metadata: { campaign: string; referrer: string; iWine: string };
};
