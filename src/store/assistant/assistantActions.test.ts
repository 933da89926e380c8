import { sendCellarAgentPrompt } from '@/api/assistant';
import { respondManually, mockApi } from '@/api/testing/mockApi';
import { connectToService } from '@/api/testing/connectToService';
import { startSlices } from '@/store/testing/startSlices';

import * as slice from './aiSlice';
import * as thunks from './assistantThunks';
import { primaryInsightsQuestions } from './model/insightsQuestions';

const [WINE, WINE_WITHOUT_ANSWERS] = [112015, 292020];
const { wiltw, similar, pairings, summary } = primaryInsightsQuestions;

const start = () => startSlices({ ai: slice.aiSlice.reducer });
type Device = ReturnType<typeof start>;

beforeEach(() => void jest.spyOn(console, 'warn').mockImplementation());

it.each([
  [wiltw, ({ dispatch }: Device) => dispatch(thunks.fetchInsightsWillILikeThisWineThunk(WINE)), ''],
  [pairings, ({ dispatch }: Device) => dispatch(thunks.fetchInsightsFoodPairingsThunk(WINE)), 'foodpairing/'],
  [summary, ({ dispatch }: Device) => dispatch(thunks.fetchInsightsSummarizeWineThunk(WINE)), 'summary/'],
  [
    similar,
    ({ dispatch }: Device) => dispatch(thunks.fetchInsightsSimilarWinesThunk({ iWine: WINE, filter: 2 })),
    'similar/',
  ],
])('asks "%s", shows the answer and rates it', async (response, ask, question) => {
  const { requests } = await connectToService();
  const device = start();
  const { dispatch, getState } = device;
  const asked = ask(device);
  expect(getState().ai).toMatchObject({ isLoadingInsights: true, iWine: WINE });
  await asked;
  const areWines = response === similar;
  expect(slice.selectInsightsWineCount(getState())).toBe(areWines ? 4 : 0);
  expect(slice.selectInsightsResponse(getState()) !== '').toBe(!areWines);
  expect(getState().ai).toMatchObject({ isLoadingInsights: false, hasSentFeedback: false, error: '' });

  const selections = [{ question: 'What would you like to know?', response }];
  await dispatch(thunks.sendInsightsFeedbackThunk({ iWine: WINE, thumbsup: 0, feedback: '', selections })).unwrap();
  expect(slice.selectHasSentFeedback(getState())).toBe(true);
  expect(requests.map(({ request }) => request)).toEqual([
    `get /insights/${question}${WINE}`,
    `post /insights/${question}${WINE}/feedback`,
  ]);
  expect(requests[0]?.timeout).toBe(areWines ? 60_000 : 30_000);
});

it('shows an error when there is no answer, and resets', async () => {
  await connectToService();
  const { dispatch, getState } = start();
  await dispatch(thunks.fetchInsightsQuestionsThunk());
  await dispatch(thunks.fetchInsightsSummarizeWineThunk(WINE_WITHOUT_ANSWERS));
  expect(getState().ai).toMatchObject({ error: expect.stringMatching('^Error fetching'), isLoadingInsights: false });
  expect(slice.selectHasSentFeedback(getState())).toBeUndefined();

  await dispatch(thunks.fetchInsightsSimilarWinesThunk({ iWine: WINE_WITHOUT_ANSWERS }));
  expect(getState().ai).toMatchObject({ error: expect.stringMatching('^No similar'), hasSentFeedback: true });

  dispatch(slice.clearInsights());
  expect(getState().ai).toEqual({
    ...slice.aiSlice.getInitialState(),
    questions: expect.objectContaining({ question: 'What would you like to know?' }),
  });
});

it.each([[{ data: [] }], [{ data: 'none' }], [{ data: [null, {}] }], [undefined]])(
  'treats %j as no similar wines',
  async (body) => {
    mockApi(() => ({ status: 200, body }));
    const { dispatch, getState } = start();
    await dispatch(thunks.fetchInsightsSimilarWinesThunk({ iWine: WINE }));
    expect(getState().ai).toMatchObject({ wines: [], hasSentFeedback: true });
  },
);

it('ignores responses to questions and ratings from before a reset', async () => {
  const respond = respondManually();
  const { dispatch, getState } = start();
  const selections = [{ question: '', response: wiltw }];
  const outdated = [
    dispatch(thunks.fetchInsightsSummarizeWineThunk(1)),
    dispatch(thunks.sendInsightsFeedbackThunk({ iWine: 1, thumbsup: 1, feedback: '', selections })),
  ];
  dispatch(slice.clearInsights());
  const latest = dispatch(thunks.fetchInsightsWillILikeThisWineThunk(2));
  await respond(0, { status: 500 });
  expect(slice.selectIsLoadingInsights(getState())).toBe(true);
  await respond(2, { body: { data: 'Yes' } });
  await latest;
  await respond(1, { body: { data: 'Feedback added successfully.' } });
  await Promise.all(outdated);
  expect(getState().ai).toMatchObject({ iWine: 2, response: 'Yes', error: '', hasSentFeedback: false });
});

it('shows the answer to a question even if an earlier one is rated during the request', async () => {
  const respond = respondManually();
  const { dispatch, getState } = start();
  const asked = dispatch(thunks.fetchInsightsSummarizeWineThunk(1));
  const selections = [{ question: '', response: wiltw }];
  const rated = dispatch(thunks.sendInsightsFeedbackThunk({ iWine: 1, thumbsup: 1, feedback: '', selections }));
  await respond(0, { body: { data: 'Round' } });
  await respond(1, { body: { data: 'Feedback added successfully.' } });
  await Promise.all([asked, rated]);
  expect(getState().ai).toMatchObject({ isLoadingInsights: false, response: 'Round', hasSentFeedback: false });
});

it.each([
  ['after an unexpected response', wiltw, { data: 'Feedback added successfully' }],
  ['without a question', undefined, { data: 'Feedback added successfully.' }],
])('rejects a rating %s', async (_, response, body) => {
  mockApi(() => ({ status: 200, body }));
  const selections = response ? [{ question: '', response }] : [];
  const rating = { iWine: WINE, thumbsup: 1, feedback: 'Nice', selections } as const;
  await expect(start().dispatch(thunks.sendInsightsFeedbackThunk(rating)).unwrap()).rejects.toThrow(
    'Feedback not added successfully.',
  );
});

it('continues a chat, and remembers that it was rated', async () => {
  const { requests } = await connectToService();
  const { text, iAgentConversation } = await sendCellarAgentPrompt({ prompt: 'What goes with lamb?' });
  expect(text).not.toBe('');
  expect(await sendCellarAgentPrompt({ prompt: 'And with fish?', iAgentConversation })).toMatchObject({
    iAgentConversation,
  });
  expect(requests[1]?.timeout).toBe(60_000);

  const { dispatch, getState } = start();
  const rating = { prompt: 'And with fish?', feedback: '', history: [], thumbsup: 1 } as const;
  await dispatch(thunks.sendCellarAgentFeedbackThunk({ ...rating, iAgentConversation: iAgentConversation! })).unwrap();
  await dispatch(thunks.sendCellarAgentFeedbackThunk({ ...rating, iAgentConversation: null })).unwrap();
  expect(slice.selectConversationsWithRecentFeedback(getState())).toEqual([iAgentConversation]);
});

it.each([
  ['Say "yes"\tto C:\\wine\\notes\nNow', 'Say "yes"\tto C:\\wine\notes\nNow'],
  [{ wines: [1] }, '{\n  "wines": [\n    1\n  ]\n}'],
  [0, '0'],
  [null, ''],
])('reads the reply %j', async (response, text) => {
  mockApi(() => ({ status: 200, body: { data: { response, iAgentConversation: 3 } } }));
  expect(await sendCellarAgentPrompt({ prompt: 'Hello' })).toEqual({ text, iAgentConversation: 3 });
});

it('returns an empty reply if the response contains none', async () => {
  mockApi(() => ({ status: 200 }));
  expect(await sendCellarAgentPrompt({ prompt: 'Hello' })).toEqual({ text: '', iAgentConversation: undefined });
});
