import { use, useRef, useState } from 'react';

import { fetchUserComments, type UserCommentsQuery } from '@/api/comments';
import { FETCH_LIMIT } from '@/constants/search';
import { mapSearchCommentsToUserComments } from '@/store/notes/model/mapSearchCommentsToUserComments';
import { postSanitizeFullText } from '@/utils/texts/postSanitizeFullText';

import {
  removeComment,
  selectAllComments,
  selectTotalComments,
  setComments,
  updateComments,
  UserCommentsContext,
} from './UserCommentsProvider';

type Job = 'initial' | 'refresh' | 'next' | `search ${string}`;

/** Skips a job while another one of its kind is running, because a list requests its next page several times. */
function useJobs() {
  const [running, setRunning] = useState<readonly Job[]>([]);
  const latest = useRef(running);

  const change = (jobs: readonly Job[]) => {
    latest.current = jobs;
    setRunning(jobs);
  };
  const isRunning = (job: Job) => latest.current.includes(job);
  const run = async (job: Job, work: () => Promise<void>) => {
    if (isRunning(job)) return;
    change([...latest.current, job]);
    await work();
    change(latest.current.filter((other) => other !== job));
  };
  return { running, isRunning, run };
}

const noSearch = { query: '', loadedCount: 0, totalCount: 0, offset: 0 };

/** One member's comments on reviews, which the screen's `UserCommentsProvider` stores. */
export function useUserComments(userId: number) {
  const { state, dispatch } = use(UserCommentsContext);
  const { running, isRunning, run } = useJobs();
  const [loaded, setLoaded] = useState(false);
  /** The last request, if it failed. */
  const [errorPayload, setErrorPayload] = useState<UserCommentsQuery>();
  /** Of all comments, regardless of the search. */
  const [paging, setPaging] = useState({ total: 0, offset: 0 });
  const [search, setSearch] = useState(noSearch);
  const endReached = selectTotalComments(state) >= paging.total;

  const fetchPage = async (offset: number, query?: string) => {
    const payload = { userId, limit: FETCH_LIMIT, offset, query };
    setErrorPayload(undefined);
    try {
      const { rows, total = 0 } = await fetchUserComments(payload);
      setLoaded(true);
      return { comments: mapSearchCommentsToUserComments(rows), total };
    } catch {
      setErrorPayload(payload);
    }
  };

  const fetchFirstPage = async () => {
    const page = await fetchPage(0);
    if (!page) return;
    setPaging({ total: page.total, offset: FETCH_LIMIT });
    dispatch(setComments(page.comments));
  };

  const fetchInitial = () => run('initial', fetchFirstPage);
  const refresh = () => run('refresh', fetchFirstPage);

  const fetchNextPage = async () => {
    if (endReached) return;
    await run('next', async () => {
      const page = await fetchPage(paging.offset);
      if (!page) return;
      dispatch(updateComments(page.comments));
      setPaging(({ total, offset }) => ({
        // Stops at an empty page: if the service counts more than it returns, the requests would never end.
        total: page.comments.length ? total : 0,
        offset: offset + FETCH_LIMIT,
      }));
    });
  };

  /** Fetches matching comments that haven't loaded yet. The list itself is filtered on the device. */
  const fetchInitialFiltered = async (text: string) => {
    const query = postSanitizeFullText(text);
    setSearch({ ...noSearch, query });
    if (endReached || isRunning('initial')) return;
    await run(`search ${query}`, async () => {
      const page = await fetchPage(0, query);
      if (!page) return;
      dispatch(updateComments(page.comments));
      const found = { query, loadedCount: page.comments.length, totalCount: page.total, offset: FETCH_LIMIT };
      // The member may have searched for something else in the meantime.
      setSearch((latest) => (latest.query === query ? found : latest));
    });
  };

  const fetchNextFiltered = async (text: string) => {
    const query = postSanitizeFullText(text);
    if (endReached) return;
    if (search.query && search.query !== query) return fetchInitialFiltered(query);
    const hasMore = search.loadedCount < search.totalCount && search.offset < search.totalCount;
    if (!hasMore) return;
    await run('next', async () => {
      const page = await fetchPage(search.offset, query);
      if (!page) return;
      dispatch(updateComments(page.comments));
      const loadedCount = search.loadedCount + page.comments.length;
      const found = { ...search, loadedCount, offset: search.offset + FETCH_LIMIT };
      setSearch((latest) => (latest.query === query ? found : latest));
    });
  };

  /** Removes a deleted comment. Later ones move up, so the offset changes, too. */
  const remove = (iComment: number) => {
    dispatch(removeComment(iComment));
    setPaging(({ total, offset }) => ({ total: Math.max(total - 1, 0), offset: Math.max(offset - 1, 0) }));
  };

  return {
    comments: selectAllComments(state),
    loaded,
    // The search for an earlier text may fail late.
    errorPayload: errorPayload?.query && errorPayload.query !== search.query ? undefined : errorPayload,
    loadingInitial: running.includes('initial'),
    loadingFiltered: running.includes(`search ${search.query}`),
    refreshing: running.includes('refresh'),
    loadingNextPage: running.includes('next'),
    fetchInitial,
    refresh,
    fetchNextPage,
    fetchInitialFiltered,
    fetchNextFiltered,
    remove,
  };
}
