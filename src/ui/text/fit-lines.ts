// The browser's side of `FittingText`. All texts of one drawing are measured together, before the paint: a list of
// prices costs one layout, not one for each price.

interface Fitted {
  /** The only child of the text's box. */
  words: HTMLElement;
  minScale: number;
  wraps: boolean;
}

/** Neighbours that give way take part of the room that a text has just won, so one pass may not do. */
const PASSES = 16;
const WRAPPED_STEP = 0.95;

const texts = new Map<Element, Fitted>();
const waiting = new Set<Element>();
let observer: ResizeObserver | undefined;

/** Fits the words now, and whenever their room or their face changes. Gives the way to stop. */
export function keepFitted(text: Fitted): () => void {
  const box = text.words.parentElement!;
  observer ??= watch();
  texts.set(box, text);
  observer.observe(box);
  // A box that hugs its words does not notice when there is more room around it.
  const around = box.parentElement!;
  observer.observe(around);
  fitSoon([box]);
  return () => {
    texts.delete(box);
    observer?.unobserve(box);
    if (![...texts.keys()].some((other) => other.parentElement === around)) observer?.unobserve(around);
  };
}

/** After the words were changed. Watching them anew would do too, but costs a second measuring in the next frame. */
export const fitAgain = (words: HTMLElement): void => fitSoon([words.parentElement!]);

function watch(): ResizeObserver {
  const fitAll = () => fitSoon(texts.keys());
  document.fonts.addEventListener('loadingdone', fitAll);
  window.addEventListener('resize', fitAll);
  // A size that changes inside the observer's own call is reported as an error.
  return new ResizeObserver((entries) => {
    const boxes = entries.flatMap(({ target }) => [target, ...Array.from(target.children)]);
    requestAnimationFrame(() => fitSoon(boxes));
  });
}

function fitSoon(boxes: Iterable<Element>) {
  if (waiting.size === 0) queueMicrotask(fit);
  for (const box of boxes) waiting.add(box);
}

function fit() {
  let open = [...waiting].flatMap((box) => texts.get(box) ?? []).map((text) => ({ ...text, scale: 1 }));
  waiting.clear();
  for (let pass = 0; pass < PASSES && open.length > 0; pass++) {
    for (const { words, scale } of open) words.style.zoom = scale === 1 ? '' : String(scale);
    open = open.flatMap((text) => {
      const scale = Math.max(text.minScale, text.scale * shareThatFits(text));
      return scale < text.scale ? { ...text, scale } : [];
    });
  }
}

/** 1 when the words fit, or are not laid out. */
function shareThatFits({ words, wraps }: Fitted): number {
  const box = words.parentElement!;
  if (box.offsetWidth === 0) return 1;
  const style = getComputedStyle(box);
  if (wraps) {
    const hidden = box.scrollHeight - box.clientHeight;
    return hidden > Number.parseFloat(style.fontSize) / 2 ? WRAPPED_STEP : 1;
  }
  const edges = [style.paddingLeft, style.paddingRight, style.borderLeftWidth, style.borderRightWidth];
  const inner = 1 - edges.reduce((sum, edge) => sum + Number.parseFloat(edge), 0) / box.offsetWidth;
  // Both as they are on the screen, so that a preview drawn smaller measures the same.
  const room = box.getBoundingClientRect().width * inner;
  const needed = words.getBoundingClientRect().width;
  return needed > room + 0.02 ? (room / needed) * 0.99 : 1;
}
