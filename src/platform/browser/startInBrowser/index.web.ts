import { listenForBackKey } from '../../backKey/index.web';
import { trackFocus } from '../../elements/overlay/lastFocus';
import { followBrowserHistory } from './followBrowserHistory';
import { ignoreDoubleClicks } from './ignoreDoubleClicks';
import { keepLayoutWhenCovered } from './keepLayoutWhenCovered';
import type { StartInBrowser } from './types';

export const startInBrowser: StartInBrowser = () => {
  keepLayoutWhenCovered();
  followBrowserHistory();
  listenForBackKey();
  trackFocus();
  ignoreDoubleClicks();
};
