import type { ApiResponse } from 'apisauce';

const answer = async <Body, Refusal = Body>(path: string): Promise<ApiResponse<Body, Refusal>> => {
  // Loaded lazily: most builds never need the samples.
  const { sampleAnswers } = await import('@/fixtures/sampleAnswers');
  return { ok: true, problem: null, originalError: null, data: sampleAnswers[path] as Body | undefined };
};

/** Responds with the built-in sample for the exact path, or with success and no data. */
export const fixtureClient = { get: answer, post: answer, put: answer };
