import type { SupportTicket } from './records/support';
import { addTicket, requestAccountRemoval } from './support';
import { mockApi } from './testing/mockApi';
import { connectToService } from './testing/connectToService';

jest.mock('@/platform/filePart', () => jest.requireActual<object>('@/platform/filePart/index.web'));

const PHOTO = new Uint8Array([0xff, 0xd8, 0xff, 0xe0]);
const ticket: SupportTicket = {
  comments: ' The label is “upside down”. ',
  attachments: [],
  type: 'wine',
  metadata: { os: 'android' },
  iWine: 112015,
};

const warn = jest.spyOn(console, 'warn').mockImplementation();

it('files a report with photos, device and fields in the order that the service reads', async () => {
  jest.spyOn(globalThis, 'fetch').mockImplementation(async () => new Response(PHOTO));
  const { requests } = await connectToService();
  const { comments, ...report } = ticket;
  const attachments = ['blob:1', 'blob:2'];
  expect(await addTicket({ ...report, comments: comments!, attachments })).toEqual({
    message: 'Successfully added ticket.',
  });
  const parts = [...(requests[0]?.body as FormData)].map(([name, value]) => [
    name,
    typeof value === 'string' ? value : `${value.name} ${value.type}`,
  ]);
  expect(parts).toEqual([
    ['images', 'image1 image/jpeg'],
    ['images', 'image2 image/jpeg'],
    ['metadataString', '{"os":"android"}'],
    ['type', 'wine'],
    ['iWine', '112015'],
    ['comments', comments],
  ]);
});

it.each([
  ['too large', { status: 413 }, { message: 'Payload too large.' }],
  ['too large', { status: 400, body: { error_description: 'Payload too large.' } }, { message: 'Payload too large.' }],
  ['rejected', { status: 400, body: { error: 'bad_request' } }, { status: 400, data: { error: 'bad_request' } }],
])('throws without logging when the report is %s', async (_, response, failure) => {
  mockApi(() => response);
  await expect(addTicket(ticket)).rejects.toMatchObject(failure);
  expect(warn).not.toHaveBeenCalled();
});

it('sends no report with a missing value', async () => {
  const requests = mockApi(() => ({ status: 200 }));
  await expect(addTicket({ ...ticket, iWine: null as unknown as number })).rejects.toThrow(TypeError);
  expect(requests).toEqual([]);
});

it("requests the removal of the account with the member's comment", async () => {
  const { requests } = await connectToService();
  await requestAccountRemoval({ comment: ' Bye ' });
  expect(requests[0]).toMatchObject({ request: 'post /support/account_removal', body: '{"comment":" Bye "}' });
});
