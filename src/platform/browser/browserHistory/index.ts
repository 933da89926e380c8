import type { FollowBrowserHistory } from './types';

export const followBrowserHistory: FollowBrowserHistory = () => {};
