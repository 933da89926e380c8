import { readInboxMessages } from './readInboxMessages';

const message = (type: string, title?: string | null) => ({
  messageId: `${type} ${title}`,
  inboxMetadata: { title },
  content: { payload: { type } },
});

it('leaves out what is no message, what it has already, and what would be an empty row', () => {
  const list = [null, 5, message('Default', 'News'), message('Default', 'News'), message('Default', null)];
  const read = readInboxMessages([...list, message('SeasonGreeting', ''), message('PendingReceipt')]);
  expect(read.map(({ messageId }) => messageId)).toEqual(['Default News', 'PendingReceipt undefined']);
});
