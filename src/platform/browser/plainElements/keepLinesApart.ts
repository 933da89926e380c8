/** The largest letters that the lines of the app's small texts have room for. */
const LARGEST_THAT_FIT = 14;

function measureSmallestText() {
  const text = Object.assign(document.createElement('div'), { textContent: 'x' });
  text.style.cssText = 'font-size:1px;line-height:1;position:absolute';
  document.body.append(text);
  const height = text.offsetHeight;
  text.remove();
  return height;
}

/**
 * Members can have their browser draw no text below a size of their choice. Lines of a fixed height would lie on top of
 * each other then.
 */
export function keepLinesApart() {
  if (measureSmallestText() <= LARGEST_THAT_FIT) return;
  const style = document.createElement('style');
  style.textContent = '[dir] { line-height: 1.25 !important; }';
  document.head.append(style);
}
