/** What is wrong with a page as it stands, one line each. Runs in the page: it can use nothing outside itself. */
export function findFlaws(): string[] {
  const ROLES = 'button link tab checkbox radio switch slider menuitem option combobox textbox searchbox';
  const CONTROLS = [
    'button, a[href], input, textarea, select, [tabindex="0"]:not([role], video)',
    ...ROLES.split(' ').map((role) => `[role=${role}]`),
  ].join();
  const RAW_VALUE = /NaN|undefined|null|\[object/;

  const all = (selector: string) =>
    Array.from(document.querySelectorAll<HTMLElement>(selector)).filter((each) => each.checkVisibility());
  const isSilent = (element: Element) => element.closest('[aria-hidden=true]') !== null;
  const attributes = (element: Element) =>
    ['aria-label', 'alt', 'placeholder'].map((name) => element.getAttribute(name) ?? '');

  const spoken = (node: Node | null): string => {
    if (!(node instanceof Element)) return node?.textContent ?? '';
    if (node.ariaHidden === 'true') return '';
    const label = document.getElementById(node.getAttribute('aria-labelledby') ?? '')?.textContent;
    return label || attributes(node).find(Boolean) || Array.from(node.childNodes, spoken).join(' ');
  };
  const describe = (element: HTMLElement) => {
    const { x, y, width, height } = element.getBoundingClientRect();
    const [left, top, across, down] = [x, y, width, height].map(Math.round);
    const text = (element.ariaLabel ?? element.textContent ?? '').slice(0, 60);
    return `${element.role ?? element.localName} "${text}" at ${left}, ${top} (${across} × ${down})`;
  };

  // A sign or an icon alone is no name.
  const nameless = all(CONTROLS).filter((each) => !isSilent(each) && !/[\p{L}\p{N}]/u.test(spoken(each)));

  // The page, and every list that scrolls up and down. One that is meant to scroll sideways doesn't do both.
  const tooWide = all('html, body, body *:not(textarea)').filter(
    (each) =>
      (each.matches('html, body') || /auto|scroll/.test(getComputedStyle(each).overflowY)) &&
      each.scrollWidth > each.clientWidth + 1,
  );

  // A screen that clips what is too wide doesn't scroll, and is no better for it.
  const slides = (element: HTMLElement | null): boolean => {
    if (!element || element === document.body) return false;
    const { overflowX, transform } = getComputedStyle(element);
    return /auto|scroll/.test(overflowX) || new DOMMatrix(transform).e !== 0 || slides(element.parentElement);
  };
  const cutOff = all(`${CONTROLS}, [dir=auto]`).filter((each) => {
    const { left, right } = each.getBoundingClientRect();
    return (
      [0, innerWidth].some((edge) => left < edge - 1 && right > edge + 1) && !isSilent(each) && !slides(each)
    );
  });

  const texts = [
    // biome-ignore lint/performance/useDomNodeTextContent: only what is shown counts, line by line
    ...document.body.innerText.split('\n'),
    ...all('[aria-label], [alt], [placeholder]').flatMap(attributes),
    ...all('input, textarea').map((field) => (field as HTMLInputElement).value),
  ];

  return [
    ...nameless.map((each) => `no spoken name: ${describe(each)}`),
    ...tooWide.map((each) => `scrolls sideways by ${each.scrollWidth - each.clientWidth}: ${describe(each)}`),
    ...cutOff.map((each) => `over the edge: ${describe(each)}`),
    ...texts.filter((text) => RAW_VALUE.test(text)).map((text) => `raw value: "${text}"`),
  ];
}
