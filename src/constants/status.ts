/** How the latest request of a kind stands. */
export type Status = 'idle' | 'loading' | 'succeeded' | 'failed';

export const STATUS = { IDLE: 'idle', LOADING: 'loading', FAILED: 'failed' } as const;
