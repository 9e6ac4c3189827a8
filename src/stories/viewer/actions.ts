// What the viewer's buttons do, and what the chamber is told of it.
import { type Href, router } from 'expo-router';
import { type HikayeOlayi, hikayeOlay } from '@/core/api/public';
import { quietly } from '@/core/base/async';
import type { Hikaye, HikayeDugmesi, HikayeGrubu } from '@/core/stories/feed';
import { telefonAra, whatsappAc } from '@/platform/links/links';
import { sekmeyeGit } from '@/shell/navigation/stacked-screens';
import { cihazKimligi } from '../store';
import type { Player } from './player';
import { linkKind } from './playlist';

/** Nothing waits for it, and a device id that can't be read costs only the event. */
export const report = (storyId: string, olay: HikayeOlayi) =>
  quietly(cihazKimligi().then((cihaz) => hikayeOlay(storyId, olay, cihaz)));

export function eylem(player: Player, h: Hikaye, g: HikayeGrubu, button: HikayeDugmesi) {
  report(h.id, button);
  player.durdur();
  if (button === 'wa')
    whatsappAc(
      g.whatsapp,
      g.tel ?? '',
      `Merhaba, Tolvaz Altın Fiyatları uygulamasındaki "${h.baslik}" paylaşımınızı gördüm.`,
    );
  else if (button === 'ara') telefonAra(g.tel ?? '');
  else if (g.jewelerId !== undefined)
    player.leave(() => router.replace({ pathname: '/magaza/[id]', params: { id: String(g.jewelerId) } }));
}

/** A tab is selected, not put in the viewer's place: that would stack a second tab group. */
export function followLink(player: Player, yol: string) {
  player.durdur();
  const kind = linkKind(yol);
  if (kind) player.leave(() => (kind === 'tab' ? sekmeyeGit(yol as Href) : router.replace(yol as Href)));
}
