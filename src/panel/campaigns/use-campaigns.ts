import { adminKampanyalar } from '@/core/api/invites';
import type { Kimlik } from '@/core/api/records';
import { sameId } from '@/core/invites/campaigns/display';
import type {
  DavetSistemiDurumu,
  Kampanya,
  KampanyaKazanani,
  KampanyaListesi,
} from '@/core/invites/campaigns/records';
import { readFirst } from '@/panel/kit/changes/outcome';
import { useInSight } from '@/ui/use-in-sight';
import { useLoad } from '@/ui/use-load';

export type WinnersChange = (kazananlar: KampanyaKazanani[]) => KampanyaKazanani[];

export const campaignIn = (list: KampanyaListesi | undefined, id: Kimlik) =>
  list?.kampanyalar.find((k) => sameId(k.id, id));

/**
 * The campaign as it stands now: what another admin has done to it meanwhile must not be written over unseen. Read apart
 * from the card's list, which reads nothing once the card is left.
 */
export async function campaignNow(token: string, id: Kimlik): Promise<Kampanya> {
  const campaign = campaignIn(await readFirst(adminKampanyalar(token)), id);
  if (!campaign) throw new Error('Kampanya bulunamadı.');
  return campaign;
}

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
