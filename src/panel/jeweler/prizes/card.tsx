import { jewelerKampanyalar } from '@/core/api/invites';
import type { SponsorKampanyasi } from '@/core/invites/campaigns/records';
import { useApp } from '@/shell/state/use-app';
import { useInSight } from '@/ui/use-in-sight';
import { useLoad } from '@/ui/use-load';
import { useNow } from '@/ui/use-now';
import { KatkiBilgiKarti } from './contribution';
import { Counter } from './counter';
import { surenDurumu } from './texts';

/** Throws where the campaigns that are known should stay. */
async function loadCampaigns(token: string): Promise<SponsorKampanyasi[]> {
  const reply = await jewelerKampanyalar(token);
  if (reply.tur === 'tamam') return reply.veri.kampanyalar;
  if (reply.tur === 'yok' && !reply.sayfa) return [];
  throw new Error('mesaj' in reply ? reply.mesaj : undefined);
}

/** The sponsoring jeweler's end of a campaign. Most shops sponsor none, and see nothing. */
export function KampanyaTeslimKarti() {
  const { jewelerToken } = useApp();
  const { value: campaigns, reload } = useLoad(jewelerToken, loadCampaigns);
  useInSight(reload, false);
  if (!jewelerToken || !campaigns?.length) return null;
  return <Sponsored key={jewelerToken} token={jewelerToken} campaigns={campaigns} reload={reload} />;
}

function Sponsored(props: { token: string; campaigns: SponsorKampanyasi[]; reload: () => void }) {
  const { token, campaigns, reload } = props;
  const now = useNow();
  const satirlar = campaigns.flatMap((k) => {
    const durum = surenDurumu(k, now);
    return durum ? { k, durum } : [];
  });
  const won = campaigns.filter(({ kazanan }) => kazanan > 0);
  return (
    <>
      {satirlar.length > 0 && <KatkiBilgiKarti satirlar={satirlar} />}
      {won.length > 0 && <Counter token={token} campaigns={won} now={now} reload={reload} />}
    </>
  );
}
