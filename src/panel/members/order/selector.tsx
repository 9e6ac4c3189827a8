import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { refusedWith } from '@/core/api/client';
import { quietly } from '@/core/base/async';
import { fixed } from '@/core/theme';
import { inForce } from '@/panel/kit/changes/outcome';
import { bildir, olmadi } from '@/panel/kit/dialogs';
import { Bold, Box, Note, SaveRow } from '@/panel/kit/pieces';
import { panelStyles } from '@/panel/kit/styles';
import { Muted, PanelText } from '@/panel/kit/text';
import { useApp } from '@/shell/state/use-app';
import { Chip } from '@/ui/controls/chip';
import { useIslemKilidi } from '@/ui/controls/use-action-lock';
import { TouchRest } from '@/ui/touch-rest';
import { type PaketAyarDeposu, paketAyarDene, paketAyarYaz } from '../packages/store';
import type { SiraOnizlemesi, SiraTanimi } from './definitions';
import { siraYazi } from './followers';

const tanimiyor = () =>
  bildir('Kaydedilemez', 'Sunucu bu ayarı henüz tanımıyor — sunucu güncellenince yeniden dene.');

/** Chooses one group's order: a press shows what it would be today, and only a yes writes it. */
export function SiraSecici<Kip extends string>({
  d,
  token,
  t,
}: {
  d: PaketAyarDeposu;
  token: string;
  t: SiraTanimi<Kip>;
}) {
  const { rehberYenile } = useApp();
  const [asked, setAsked] = useState<Kip | null>(null);
  const [teklif, setTeklif] = useState<{ kip: Kip; onizleme: SiraOnizlemesi } | null>(null);
  const { mesgul, calistir } = useIslemKilidi();
  if (!d.cevap) return null;
  const gecerli = t.coz(d.cevap.ayar);
  const { ogeler, toplam } = teklif?.onizleme ?? t.onizleme(d.cevap);
  const bugun = ogeler.length > 0 && `${t.onizlemeEtiket}: ${siraYazi(ogeler, toplam)}`;

  async function offer(kip: Kip) {
    setAsked(kip);
    await paketAyarDene(token, t.govde(kip)).then(
      (cevap) => (t.coz(cevap.ayar) === kip ? setTeklif({ kip, onizleme: t.onizleme(cevap) }) : tanimiyor()),
      (error) => (refusedWith(error, 400) && t.yeniKip(kip) ? tanimiyor() : olmadi(error)),
    );
    setAsked(null);
  }

  async function write(kip: Kip) {
    if (!inForce(await paketAyarYaz(token, t.govde(kip)))) return;
    setTeklif(null);
    quietly(rehberYenile());
  }

  return (
    <>
      <PanelText style={styles.title}>{t.baslik}</PanelText>
      <View role="radiogroup" style={[panelStyles.wrap, styles.modes]}>
        {t.secenekler.map((kip) => {
          const selected = kip === (teklif?.kip ?? gecerli);
          return (
            <Chip
              key={kip}
              role="radio"
              label={t.ad[kip]}
              spoken={`${t.erisimAdi}: ${t.ad[kip]}`}
              selected={selected}
              look={kip === gecerli ? 'bordo' : 'edge'}
              busy={kip === asked}
              disabled={mesgul}
              onPress={() => (kip === gecerli ? setTeklif(null) : calistir(() => offer(kip)))}
              style={[styles.mode, selected && styles.selected]}
            />
          );
        })}
      </View>
      {teklif ? (
        <TouchRest atFirst since={teklif.kip}>
          <Box border={fixed.gold}>
            <Muted tone="ink">
              <Bold>{t.ad[teklif.kip]}</Bold>
              {` sıralamaya geçilsin mi? ${t.onayAciklama[teklif.kip]}`}
            </Muted>
            {bugun && <Note>{bugun}</Note>}
            <Note tone="inkFaint">{t.onayNot}</Note>
            <SaveRow
              label="Evet, geç"
              busyLabel="Kaydediliyor…"
              busy={mesgul}
              onSave={() => calistir(() => write(teklif.kip))}
              onCancel={() => setTeklif(null)}
            />
          </Box>
        </TouchRest>
      ) : (
        <>
          <Note>{`${t.aciklama[gecerli]} ${t.ortakNot}`}</Note>
          {bugun && <Note tone="inkFaint">{bugun}</Note>}
        </>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  title: { fontSize: 14, fontWeight: '600' },
  modes: { gap: 6 },
  mode: { flexGrow: 1, paddingHorizontal: 5 },
  selected: { borderColor: fixed.gold },
});
