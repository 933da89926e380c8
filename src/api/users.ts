import { record, text } from '@/utils/parsing/schema';

import { apiClient } from './client/apiClient';
import { handleError, handleResponse, readResponse, checkResponse, type RequestError } from './client/handleResponse';
import { EMAIL_IN_USE, INVALID_EMAIL, NO_USER_WITH_EMAIL, USERNAME_IN_USE } from './client/errorResponses';
import type { NewAccount } from './records/account';
import type { ErrorResponseBody } from './records/error';

/** Throws an error with a known message for rejections that a form explains. */
const mapErrorMessage =
  (getMessage: (body: Partial<ErrorResponseBody>) => string | false | undefined) => (error: RequestError) => {
    const message = error.data && getMessage(error.data);
    throw message ? new Error(message) : error;
  };

export const postUsers = (account: NewAccount) =>
  checkResponse(apiClient.post('/users', account, { headers: { 'Accept-Language': account.locale } })).catch(
    mapErrorMessage(({ error_data }) => error_data?.user?.msg === 'This handle is already in use.' && USERNAME_IN_USE),
  );

export const sendForgotPasswordEmail = ({ email }: { email: string }) =>
  checkResponse(apiClient.post('/users/password/reset', { email })).catch(
    mapErrorMessage(({ error }) => {
      if (error === 'not_found') return NO_USER_WITH_EMAIL;
      if (error === 'bad_request') return INVALID_EMAIL;
    }),
  );

/** The service responds with 200 if the username or e-mail is in use, and with another success status if it is free. */
const checkNotInUse = (query: { email: string } | { username: string }, message: string) =>
  apiClient
    .head('/users', query)
    .then((response) => {
      handleResponse(response);
      if (response.status === 200) throw new Error(message);
    })
    .catch(handleError);

export const checkEmailNotInUse = (email: string) => checkNotInUse({ email }, EMAIL_IN_USE);
export const checkUsernameNotInUse = (username: string) => checkNotInUse({ username }, USERNAME_IN_USE);

/** `token` comes with the link in the verification e-mail. */
export const verifyEmail = (token: string) => checkResponse(apiClient.post('/users/email/verification', { token }));

export const resendEmailVerification = ({ iUser }: { iUser: number }) =>
  checkResponse(apiClient.post('/users/email/resend_verification', { iUser }));

/** Link to the feedback board, with the member signed in. */
export const getFrillLink = () => readResponse(apiClient.get('/frill/link'), record({ link: text }));
