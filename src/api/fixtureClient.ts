import type { ApiResponse } from 'apisauce';

import { sampleAnswers } from '@/fixtures/sampleAnswers';

const answer = async <Body, Refusal = Body>(path: string): Promise<ApiResponse<Body, Refusal>> => ({
  ok: true,
  problem: null,
  originalError: null,
  data: sampleAnswers[path] as Body | undefined,
});

/** Answers from the built-in samples, by exact path; any other path is answered with nothing. */
export const fixtureClient = { get: answer, post: answer, put: answer };
