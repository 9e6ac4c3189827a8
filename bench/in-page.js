// Runs in a measured page before anything of the page's own.

/** The moment at which the first frame with this text in this element has been drawn. */
window.shown = (selector, text) =>
  new Promise((done) => {
    const look = () => {
      if (!document.querySelector(selector)?.textContent.includes(text)) return;
      observer.disconnect();
      requestAnimationFrame(() =>
        scheduler.postTask(() => done(performance.timeOrigin + performance.now()), {
          priority: 'user-blocking',
        }),
      );
    };
    const observer = new MutationObserver(look);
    observer.observe(document, { childList: true, subtree: true, characterData: true });
    look();
  });

/** Calls back with an element of every component that React really drew again, as its developer tools see it. */
window.watchDrawing = (onDrawn) => {
  window.onCommit = (root) => look(root.current);

  const COMPONENTS = [0, 1, 11, 14, 15]; // functions, classes, and both behind `forwardRef` and `memo`
  const ELEMENT = 5;
  const PERFORMED_WORK = 1;

  const elementOf = (fiber) => {
    if (!fiber || fiber.tag === ELEMENT) return fiber?.stateNode;
    for (let child = fiber.child; child; child = child.sibling) {
      const found = elementOf(child);
      if (found) return found;
    }
  };
  const look = (fiber) => {
    const before = fiber.alternate;
    if (COMPONENTS.includes(fiber.tag) && (!before || fiber.flags & PERFORMED_WORK))
      onDrawn(elementOf(fiber));
    // The same child as before: nothing below was worked on.
    if (before?.child === fiber.child) return;
    for (let child = fiber.child; child; child = child.sibling) look(child);
  };
};

/** The router's own handle, found among what React has drawn. */
window.findRouter = () => {
  const find = (fiber) =>
    fiber &&
    (fiber.memoizedProps?.value?.getRootState
      ? fiber.memoizedProps.value
      : (find(fiber.child) ?? find(fiber.sibling)));
  return find(drawn.current);
};

let drawn;
window.__REACT_DEVTOOLS_GLOBAL_HOOK__ = {
  supportsFiber: true,
  renderers: new Map(),
  inject: () => 1,
  onCommitFiberRoot: (_, root) => {
    drawn = root;
    window.onCommit?.(root);
  },
  onCommitFiberUnmount() {},
  onPostCommitFiberRoot() {},
};
