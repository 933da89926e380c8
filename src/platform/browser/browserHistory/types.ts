/** Once, before the router starts: it finds each entry of a browser's history again, whoever has gone back or forward. */
export type FollowBrowserHistory = () => void;
