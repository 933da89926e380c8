import type { ApiResponse } from 'apisauce';

const answer = async <Body, Refusal = Body>(path: string): Promise<ApiResponse<Body, Refusal>> => {
  // Loaded at the first answer: most builds never need the samples.
  const { sampleAnswers } = await import('@/fixtures/sampleAnswers');
  return { ok: true, problem: null, originalError: null, data: sampleAnswers[path] as Body | undefined };
};

/** Answers from the built-in samples, by exact path; any other path is answered with nothing. */
export const fixtureClient = { get: answer, post: answer, put: answer };
