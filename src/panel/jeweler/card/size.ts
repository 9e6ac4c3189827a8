/** Width to least height, as a bank card's. */
export const KART_ORAN = 1.68;

const DESIGN_WIDTH = 380;
const MAX_WIDTH = 900;

/** How the card stands on the full screen, between the buttons above and below it. */
export function fullScreenLayout(
  window: { width: number; height: number },
  insets: { top: number; bottom: number },
  yan: boolean,
) {
  const landscape = window.width > window.height;
  const turned = yan && !landscape;
  const top = insets.top + 60;
  const bottom = insets.bottom + 84;
  const across = Math.max(0, window.width - 24);
  const down = Math.max(0, window.height - top - bottom);
  const [long, short] = turned ? [down, across] : [across, down];
  const width = Math.floor(Math.min(long, short * KART_ORAN, MAX_WIDTH));
  return { landscape, turned, top, bottom, width, scale: Math.max(1, width / DESIGN_WIDTH) };
}
