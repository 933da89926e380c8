import { timeFixedWork } from '../dataCore/fixedWork';

// Runs in the measured page, before the app does.

/** Resolves with the time at which the next frame was painted. */
const nextFrame = () =>
  new Promise<number>((resolve) => {
    requestAnimationFrame(() => {
      const { port1, port2 } = new MessageChannel();
      port1.onmessage = () => resolve(performance.now());
      port2.postMessage(undefined);
    });
  });

const select = (name: string) => `[data-testid^="${name}"], [aria-label^="${name}"]`;

/** Finds an element by the beginning of its test id or accessibility label. */
const find = (name: string) => document.querySelector(select(name));

/** Covered and prerendered screens are in the document too. */
const isVisible = (name: string) =>
  [...document.querySelectorAll(select(name))].some((element) => element.checkVisibility({ visibilityProperty: true }));

const TIMEOUT_MS = 120_000;

/** Time of the first frame in which `holds` returns true. Throws after `TIMEOUT_MS`, which ends the measurements. */
async function waitFor(what: string, holds: () => boolean): Promise<number> {
  const end = performance.now() + TIMEOUT_MS;
  for (;;) {
    const frame = await nextFrame();
    if (holds()) return frame;
    if (frame > end) throw new Error(`Timed out waiting for ${what}`);
  }
}

/** When something first becomes visible, in milliseconds since the navigation started. */
const waitUntilVisible = (name: string) => waitFor(`"${name}"`, () => isVisible(name));

let lastWrite = performance.now();
let onWrite = () => {};
const { transaction } = IDBDatabase.prototype;
IDBDatabase.prototype.transaction = function (...args) {
  const started = transaction.apply(this, args);
  if (args[1] === 'readwrite') {
    started.addEventListener('complete', () => {
      lastWrite = performance.now();
      onWrite();
    });
  }
  return started;
};

/** Resolves when the service's bottles have loaded and nothing was stored for two seconds. */
async function waitUntilStored() {
  const hasBottles = () => findStore().getState().mycellar.fetchStatus.purchased === 'succeeded';
  await waitFor('the bottles to be stored', () => hasBottles() && performance.now() - lastWrite >= 2000);
}

type Bottle = { iWine: number; bottleState: number };
type Fiber = { child?: Fiber; sibling?: Fiber; memoizedProps?: { store?: Store } };
type Root = { stateNode: { current: Fiber } };
type Store = {
  getState: () => {
    actionQueue: { queue: { ids: string[] } };
    mycellar: { bottles: { ids: number[]; entities: Record<number, Bottle> }; fetchStatus: { purchased: string } };
  };
  dispatch: (action: object) => void;
};

/** The store of the running app, from the React fibers of its root element. */
function findStore(): Store {
  const element = document.getElementById('root') as unknown as Record<string, Root>;
  const fibers = [element[Object.keys(element).find((key) => key.startsWith('__reactContainer$'))!]?.stateNode.current];
  while (fibers.length) {
    const fiber = fibers.pop();
    if (fiber?.memoizedProps?.store) return fiber.memoizedProps.store;
    if (fiber) fibers.push(fiber.sibling, fiber.child);
  }
  throw new Error('The app has no store');
}

const longTasks: { startTime: number; duration: number }[] = [];
new PerformanceObserver((list) => longTasks.push(...list.getEntries())).observe({ type: 'longtask' });

/** Browsers don't report shorter tasks. */
const MIN_LONG_TASK_MS = 50;

/** The longest task that blocks the app, in milliseconds, until the service's bottles have been stored. */
async function measureLongestTask(): Promise<number> {
  const since = performance.now();
  const isLoading = () => findStore().getState().mycellar.fetchStatus.purchased === 'loading';
  // The app may not have sent the request yet.
  await waitFor('the request for the bottles', () => isLoading() || performance.now() - since >= 5000);
  await waitFor('the bottles', () => !isLoading());
  await waitUntilStored();
  const durations = longTasks.filter(({ startTime }) => startTime > since).map(({ duration }) => duration);
  return Math.max(MIN_LONG_TASK_MS, ...durations);
}

async function press(label: string): Promise<number> {
  const option = [...document.querySelectorAll<HTMLElement>('[aria-pressed]')].find(
    ({ textContent }) => textContent === label,
  )!;
  const started = performance.now();
  option.click();
  return (await waitFor(`"${label}" to be chosen`, () => option.ariaPressed === 'true')) - started;
}

async function open(button: string, target: string): Promise<number> {
  const started = performance.now();
  (find(button) as HTMLElement).click();
  return (await waitUntilVisible(target)) - started;
}

const getCenterElement = () => document.elementFromPoint(innerWidth / 2, innerHeight / 2);

/**
 * Milliseconds from a press on a button: `response` until another element is in the middle of the screen, `content`
 * until `target` is visible. `longestTask` is the longest task that blocks the app, from the press until a second after
 * `content`.
 */
async function follow(button: string, target?: string) {
  const before = getCenterElement();
  const started = performance.now();
  (find(button) as HTMLElement).click();
  const responded = await waitFor(`a response to "${button}"`, () => getCenterElement() !== before);
  const shown = target ? await waitUntilVisible(target) : responded;
  await new Promise((resolve) => setTimeout(resolve, 1000));
  const durations = longTasks.filter(({ startTime }) => startTime > started).map(({ duration }) => duration);
  return {
    response: responded - started,
    content: shown - started,
    longestTask: Math.max(MIN_LONG_TASK_MS, ...durations),
  };
}

/** Queues one more bottle for each of the first bottles in the collection. */
function fillQueue(count: number) {
  const store = findStore();
  const { ids, entities } = store.getState().mycellar.bottles;
  const price = { cost: '', currency: 'USD' };
  for (const id of ids.slice(0, count)) {
    store.dispatch({
      type: 'actionQueue/addQueueItem',
      payload: {
        ...{ queueItemId: String(id), flow: 'addBottles', iWine: entities[id]!.iWine, quantity: 1, bottleSize: 4 },
        ...{ status: 1, location: 'Cellar', bin: '', storeName: '', bottleNote: '', purchaseNote: '' },
        ...{ bottleCostAndCurrency: price, purchaseDate: new Date() },
      },
    });
  }
}

async function sendQueue(button: string): Promise<number> {
  const started = performance.now();
  (find(button) as HTMLElement).click();
  return (await waitFor('the queue to be sent', () => !findStore().getState().actionQueue.queue.ids.length)) - started;
}

/** Ids of a wine's bottles that are in the cellar and can be consumed. */
const findBottles = (iWine: number) => {
  const { ids, entities } = findStore().getState().mycellar.bottles;
  return ids.filter((id) => entities[id]?.iWine === iWine && entities[id].bottleState === 1);
};

/** Time from the service's response until the change is stored on the device. */
async function moveBottle(bin: string): Promise<number> {
  const store = findStore();
  const inventory = store.getState().mycellar.bottles.ids.slice(0, 1);
  const stored = new Promise<void>((resolve) => (onWrite = resolve));
  const started = performance.now();
  store.dispatch({
    type: 'bottles/relocateBottles/fulfilled',
    payload: { inventory, location: 'Cellar', bin },
    meta: { requestId: bin, requestStatus: 'fulfilled' },
  });
  await stored;
  return performance.now() - started;
}

/** Longest time from a key press to the frame that shows it, for the keys typed until the field contains `text`. */
async function waitForText(testId: string, text: string): Promise<number> {
  const field = find(testId) as HTMLInputElement;
  let slowest = 0;
  const note = ({ timeStamp }: Event) =>
    void nextFrame().then((frame) => {
      slowest = Math.max(slowest, frame - timeStamp);
    });
  field.addEventListener('keydown', note);
  await waitFor(`"${text}" in the field`, () => field.value === text);
  await nextFrame();
  field.removeEventListener('keydown', note);
  return slowest;
}

/** The scrolling element of a list, once its rows are rendered. */
async function findScroller(testId: string) {
  let scroller: Element | undefined;
  await waitFor(`the rows of "${testId}"`, () => {
    const elements = document.querySelectorAll(`[data-testid="${testId}"], [data-testid="${testId}"] *`);
    scroller = [...elements].find(({ scrollHeight, clientHeight }) => scrollHeight > 3 * clientHeight);
    return !!scroller;
  });
  return scroller as HTMLElement;
}

/** Whether a row is in the middle of the screen. A header or a gap covers no more than one of the three points. */
const showsRow = (row: string) =>
  [-50, 0, 50].some((distance) =>
    document.elementFromPoint(innerWidth / 2, innerHeight / 2 + distance)?.closest(`[data-testid^="${row}"]`),
  );

/** Scrolls for two seconds, at `speed` points per millisecond. */
async function scroll(list: string, row: string, speed: number) {
  const scroller = await findScroller(list);
  scroller.scrollTop = 0;
  let frames = 0;
  let blank = 0;
  const started = await nextFrame();
  let last = started;
  while (last - started < 2000) {
    scroller.scrollTop = (last - started) * speed;
    const frame = await nextFrame();
    frames += 1;
    // Optional, because the check takes a slow phone some milliseconds per frame.
    if (row && !showsRow(row)) blank += frame - last;
    last = frame;
  }
  scroller.scrollTop = 0;
  return { frame: (last - started) / frames, blank };
}

/** Time until a row is visible after a jump to `place`, from 0 to 1. */
async function jump(list: string, row: string, place: number): Promise<number> {
  const scroller = await findScroller(list);
  const started = performance.now();
  scroller.scrollTop = scroller.scrollHeight * place;
  return (await waitFor(`a row at ${place} of the list`, () => showsRow(row))) - started;
}

const probe = {
  waitUntilVisible,
  measureLongestTask,
  waitUntilStored,
  press,
  open,
  follow,
  fillQueue,
  sendQueue,
  findBottles,
  moveBottle,
  waitForText,
  scroll,
  jump,
  timeFixedWork,
};
export type Probe = typeof probe;
Object.assign(globalThis, { probe });
