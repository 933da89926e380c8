import type { RestartApp } from './types';

export const restartApp: RestartApp = () => window.location.assign('/');
