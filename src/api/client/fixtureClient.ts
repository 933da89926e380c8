import type { ApiResponse } from 'apisauce';

const respond = async <Body, ErrorBody = Body>(path: string): Promise<ApiResponse<Body, ErrorBody>> => {
  // Loaded lazily: most builds never need the samples.
  const { sampleResponses } = await import('@/fixtures/sampleResponses');
  return { ok: true, problem: null, originalError: null, data: sampleResponses[path] as Body | undefined };
};

/** Responds with the built-in sample for the exact path, or with success and no data. */
export const fixtureClient = { get: respond, post: respond, put: respond };
