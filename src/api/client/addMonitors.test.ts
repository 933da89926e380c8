import { describeFailedResponse } from './addMonitors';
import type { ApiResponse } from './handleResponse';

const config = { method: 'get', url: '/my/profile' };

it.each([
  [{ status: 200, config }, undefined],
  [{ config }, undefined],
  [
    { status: 404, data: { error_description: 'Not found' }, config },
    { type: 'error', timeout: 10_000, message: '404 Not found on get /my/profile' },
  ],
  [{ status: 302, config }, { message: 'Error 302 on get /my/profile' }],
  [{ status: 500, data: null }, { message: 'Error 500 on unknown unknown' }],
])('describes failed responses only: %j', (response, notice) => {
  expect(describeFailedResponse(response as ApiResponse)).toEqual(notice);
});
