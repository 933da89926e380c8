export const SHARE_PROFILE = 'share profile';
export const CLOSE = 'close';
export const GO_BACK = 'go back';

export const ACCESSIBILITY_LABELS = { SHARE_PROFILE, CLOSE, GO_BACK } as const;
