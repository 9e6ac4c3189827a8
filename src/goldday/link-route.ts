interface Route {
  key: string;
  name: string;
}

/** Whether the gold-day link route lies over another screen than the tabs, and so has to be a sheet of its own. */
export function altinGunuPencereMi(routes: readonly Route[], key?: string): boolean {
  const anahtarla = routes.findIndex((route) => route.name === 'altin-gunu' && route.key === key);
  const yer = anahtarla >= 0 ? anahtarla : routes.findLastIndex((route) => route.name === 'altin-gunu');
  return yer > 0 && routes[yer - 1]?.name !== '(tabs)';
}
