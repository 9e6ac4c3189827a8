import { useIsFocused } from 'expo-router';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { refusedWith } from '@/core/api/client';
import { getKapaliMakas } from '@/core/api/jeweler';
import { durumSatiri, type KapaliMakas } from '@/core/bill/closed-spreads';
import { bildir } from '@/panel/kit/dialogs';
import { hataMesaji } from '@/panel/kit/errors';
import { panelStyles } from '@/panel/kit/styles';
import { Muted, PanelText } from '@/panel/kit/text';
import { useApp } from '@/shell/state/use-app';
import { useInSight } from '@/ui/use-in-sight';
import { SummaryCard } from '../summary-card';
import { MakasSayfasi } from './sheet';
import { BASLIK, tonRengi } from './texts';
import { REFRESH_MS } from './use-editor';

type Load =
  | { durum: 'tamam'; veri: KapaliMakas }
  | { durum: 'yukleniyor' | 'yok'; veri?: undefined }
  | { durum: 'hata'; metin: string; veri?: undefined };

export function KapaliMakasKarti({ saltOkunur = false }: { saltOkunur?: boolean }) {
  const { jewelerToken } = useApp();
  // A record and its version belong to one store.
  return <StoreCard key={jewelerToken} token={jewelerToken} saltOkunur={saltOkunur} />;
}

function StoreCard({ token, saltOkunur }: { token: string | null; saltOkunur: boolean }) {
  const focused = useIsFocused();
  const [load, setLoad] = useState<Load>({ durum: 'yukleniyor' });
  const [open, setOpen] = useState(false);
  const latest = useRef(0);

  const take = (veri: KapaliMakas) =>
    setLoad((held) => (held.veri && veri.surum < held.veri.surum ? held : { durum: 'tamam', veri }));

  function hide() {
    latest.current += 1;
    setLoad({ durum: 'yok' });
    setOpen(false);
  }

  async function read() {
    if (!token) return;
    latest.current += 1;
    const run = latest.current;
    // A hidden card stays hidden until a record comes.
    setLoad((held) => (held.durum === 'hata' ? { durum: 'yukleniyor' } : held));
    await getKapaliMakas(token).then(
      (veri) => run === latest.current && (veri ? take(veri) : hide()),
      (error) => {
        if (run !== latest.current) return;
        if (refusedWith(error, 403)) return hide();
        setLoad((held) => (held.durum === 'yukleniyor' ? { durum: 'hata', metin: hataMesaji(error) } : held));
      },
    );
  }

  const readNow = useEffectEvent(read);
  useEffect(() => void readNow(), []);
  const poll = () => open || read();
  const pollNow = useEffectEvent(poll);
  useInSight(poll, false);
  useEffect(() => {
    if (!focused) return;
    const timer = setInterval(() => pollNow(), REFRESH_MS);
    return () => clearInterval(timer);
  }, [focused]);

  if (load.durum === 'yok') return null;
  const { veri } = load;
  return (
    <>
      <SummaryCard
        icon="moon-outline"
        title={BASLIK}
        spoken={BASLIK}
        hint="Oda kapalıyken uygulanacak makas ayarını açar"
        gold={veri?.acik === true}
        loading={load.durum === 'yukleniyor'}
        error={load.durum === 'hata' ? load.metin : null}
        retry={read}
        open={veri && (() => setOpen(true))}
      >
        {veri && <Summary veri={veri} />}
      </SummaryCard>
      {open && veri && (
        <MakasSayfasi
          veri={veri}
          saltOkunur={saltOkunur}
          kapat={() => setOpen(false)}
          guncellendi={take}
          erisimKalkti={(text) => {
            hide();
            bildir(BASLIK, text);
          }}
        />
      )}
    </>
  );
}

function Summary({ veri }: { veri: KapaliMakas }) {
  const count = Object.values(veri.kurallar).filter(({ alis, satis }) => alis !== 0 || satis !== 0).length;
  const { metin, ton } = durumSatiri(veri);
  return (
    <>
      <Muted tone="ink">{veri.acik ? `Açık · ${count} üründe makas` : 'Kapalı · Oda kapanışı geçerli'}</Muted>
      <PanelText tone={tonRengi(ton)} style={panelStyles.rowDetail}>
        {metin}
      </PanelText>
    </>
  );
}
