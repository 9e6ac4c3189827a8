import { getPanoAyar, setPanoAyar } from '@/core/api/admin/accounts';
import { certain } from '@/core/api/certain';
import { wholeAddresses } from '@/core/text/unbroken';
import { bildir } from '@/panel/kit/dialogs';
import { hataMesaji, yazmaHatasi } from '@/panel/kit/errors';
import { Muted } from '@/panel/kit/text';
import { useApp } from '@/shell/state/use-app';
import { Card } from '@/ui/card';
import { SwitchRow } from '@/ui/controls/switch-row';
import { useIslemKilidi } from '@/ui/controls/use-action-lock';
import { SITE } from '@/ui/picture/canvas';
import { useInSight } from '@/ui/use-in-sight';
import { useLoad } from '@/ui/use-load';
import { ReadFailure } from './card-pieces';

export function PanoDovizKarti() {
  const { adminToken, adminInfo } = useApp();
  if (adminInfo?.role !== 'superadmin') return null;
  return (
    <Card title="📺 TV Panoları — Döviz bandı">
      <Setting token={adminToken} />
    </Card>
  );
}

function Setting({ token }: { token: string | null }) {
  const { value, error, loading, reload, set } = useLoad(token, getPanoAyar);
  useInSight(reload, false);
  const { mesgul, calistir } = useIslemKilidi('TV band');
  if (error && !loading) return <ReadFailure text={hataMesaji(error)} label="Yeniden dene" retry={reload} />;
  if (value === undefined || !token) return <Muted>Yükleniyor…</Muted>;
  if (value === null)
    return (
      <Muted>Sunucu "Panolarda döviz bandı" ayarını henüz tanımıyor (sunucu güncellemesi bekleniyor).</Muted>
    );

  const degis = (panoDovizBandi: boolean) =>
    calistir(async () => {
      set({ panoDovizBandi });
      const outcome = await certain({
        send: () => setPanoAyar(token, panoDovizBandi),
        read: () => getPanoAyar(token),
        holds: (now) => now.panoDovizBandi === panoDovizBandi,
      });
      if (outcome.kind === 'done') return set(outcome.reply ?? { panoDovizBandi });
      bildir('Olmadı', yazmaHatasi(outcome));
      set(value);
      await reload();
    });

  return (
    <>
      <SwitchRow
        label="Panolarda döviz bandı"
        detail={wholeAddresses(
          `Oda TV panosunda (${SITE}/tavu) ve kuyumcu / genel panoda (${SITE}/ekran) fiyat tablosunun altında Dolar / Euro / Sterlin alış / satış gösterilir — uygulamadaki kurların aynısı. Kapalı saatte de görünür. Yeni kuyumcu pano tasarımlarında (/kpano) henüz yok.`,
        )}
        value={value.panoDovizBandi}
        // A change would drop the retry's answer, and its error would come back.
        disabled={mesgul || loading}
        onChange={degis}
      />
      <Muted>
        {wholeAddresses(
          "Değişiklik TV'lere birkaç dakika içinde yansır. ?doviz=yok ile tek TV'de gizlenir: o TV'deki adresin sonuna ?doviz=yok ekleyin (adreste zaten ? varsa &doviz=yok).",
        )}
      </Muted>
    </>
  );
}
