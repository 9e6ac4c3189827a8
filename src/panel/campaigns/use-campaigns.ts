import { adminKampanyalar } from '@/core/api/invites';
import type { Kimlik } from '@/core/api/records';
import { sameId } from '@/core/invites/campaigns/display';
import type { DavetSistemiDurumu, KampanyaKazanani, KampanyaListesi } from '@/core/invites/campaigns/records';
import { useInSight } from '@/ui/use-in-sight';
import { useLoad } from '@/ui/use-load';

export type WinnersChange = (kazananlar: KampanyaKazanani[]) => KampanyaKazanani[];

export const campaignIn = (list: KampanyaListesi | undefined, id: Kimlik) =>
  list?.kampanyalar.find((k) => sameId(k.id, id));

/** The campaign list. What a write answered is put into it, and stands until a list arrives that was asked for later. */
export function useCampaigns(token: string | null) {
  const { value, error, reload, set } = useLoad<string, KampanyaListesi | undefined>(token, adminKampanyalar);
  useInSight(reload, false);

  const putSystem = (davetSistemi: DavetSistemiDurumu) => set((list) => list && { ...list, davetSistemi });

  const putWinners = (id: Kimlik, change: WinnersChange) =>
    set(
      (list) =>
        list && {
          ...list,
          kampanyalar: list.kampanyalar.map((k) =>
            sameId(k.id, id) ? { ...k, kazananlar: change(k.kazananlar) } : k,
          ),
        },
    );

  return { list: value, error, reload, putSystem, putWinners };
}
