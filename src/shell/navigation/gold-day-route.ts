interface Route {
  key?: string;
  name: string;
}

/** Whether the gold-day link route lies over another screen than the tabs, and so has to be a sheet of its own. */
export function altinGunuPencereMi(routes: readonly Route[], key?: string): boolean {
  const place =
    key === undefined
      ? routes.findLastIndex((route) => route.name === 'altin-gunu')
      : routes.findIndex((route) => route.key === key);
  return place > 0 && routes[place - 1]?.name !== '(tabs)';
}
