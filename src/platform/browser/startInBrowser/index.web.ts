import { listenForBackKey } from '../../backKey/index.web';
import { rememberFocus } from '../../elements/coveringLayer/lastFocus';
import { followBrowserHistory } from './followBrowserHistory';
import { holdBackDoubleClicks } from './holdBackDoubleClicks';
import { keepLayoutWhenCovered } from './keepLayoutWhenCovered';
import type { StartInBrowser } from './types';

export const startInBrowser: StartInBrowser = () => {
  keepLayoutWhenCovered();
  followBrowserHistory();
  listenForBackKey();
  rememberFocus();
  holdBackDoubleClicks();
};
