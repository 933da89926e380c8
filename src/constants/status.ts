export type Status = 'idle' | 'loading' | 'succeeded' | 'failed';

export const STATUS = { IDLE: 'idle', LOADING: 'loading', FAILED: 'failed' } as const;
