import { createClock, type Clock } from './clock';
import type {
  Bottle,
  Capture,
  Comment,
  Conversation,
  ImportLine,
  Member,
  MemberWine,
  Message,
  Note,
  Purchase,
  Relation,
  Session,
  StoredBatch,
  Upload,
  Wine,
  WineFamily,
} from './records';
import { createTable } from './table';

export const relationKey = (from: number, to: number) => `${from}>${to}`;
export const memberWineKey = (iUser: number, iWine: number) => `${iUser}:${iWine}`;

const createTables = () => ({
  members: createTable<Member>({ key: (row) => row.iUser }),
  relations: createTable<Relation, 'from' | 'to'>({
    key: (row) => relationKey(row.from, row.to),
    indexes: ['from', 'to'],
  }),
  families: createTable<WineFamily>({ key: (row) => row.iMasterFamily }),
  wines: createTable<Wine, 'iMasterFamily'>({ key: (row) => row.iWine, indexes: ['iMasterFamily'] }),
  memberWines: createTable<MemberWine, 'iUser'>({
    key: (row) => memberWineKey(row.iUser, row.iWine),
    indexes: ['iUser'],
  }),
  purchases: createTable<Purchase, 'iUser' | 'iWine'>({
    key: (row) => row.iPurchase,
    indexes: ['iUser', 'iWine'],
    firstKey: 501,
  }),
  bottles: createTable<Bottle, 'iPurchase'>({ key: (row) => row.iBottle, indexes: ['iPurchase'], firstKey: 10001 }),
  notes: createTable<Note, 'iUser' | 'iWine'>({
    key: (row) => row.iNote,
    indexes: ['iUser', 'iWine'],
    firstKey: 3001,
  }),
  comments: createTable<Comment, 'iUser' | 'iNote'>({
    key: (row) => row.iComment,
    indexes: ['iUser', 'iNote'],
    firstKey: 7001,
  }),
  captures: createTable<Capture, 'iUser'>({ key: (row) => row.iCapture, indexes: ['iUser'], firstKey: 9001 }),
  importBatches: createTable<StoredBatch, 'iUser'>({ key: (row) => row.ImportBatchId, indexes: ['iUser'] }),
  importLines: createTable<ImportLine, 'iUser' | 'ImportBatchId'>({
    key: (row) => row.iBulkImport,
    indexes: ['iUser', 'ImportBatchId'],
    firstKey: 4001,
  }),
  messages: createTable<Message, 'iUser'>({ key: (row) => row.messageId, indexes: ['iUser'] }),
  conversations: createTable<Conversation, 'iUser'>({ key: (row) => row.iAgentConversation, indexes: ['iUser'] }),
  sessions: createTable<Session, 'refresh_token'>({ key: (row) => row.access_token, indexes: ['refresh_token'] }),
  uploads: createTable<Upload>({ key: (row) => row.path }),
});

export type Tables = ReturnType<typeof createTables>;
export type Store = Tables & { clock: Clock };

export const createStore = (startDate?: string): Store => ({ ...createTables(), clock: createClock(startDate) });
