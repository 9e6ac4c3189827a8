import { Image, StyleSheet, View } from 'react-native';
import { gorsel } from '@/core/api/images';
import { urunCanliFiyat } from '@/core/api/public';
import { miktarYazisi, urunFotolari, type VitrinUrunu } from '@/core/members/showcase';
import { formatTL } from '@/core/text/numbers';
import { tahtaEtiketi } from '@/core/text/times';
import { trKucuk } from '@/core/text/turkish';
import { panelStyles } from '@/panel/kit/styles';
import { PanelText, TextLink } from '@/panel/kit/text';
import { useAppValue } from '@/shell/state/use-app';
import { Chip } from '@/ui/controls/chip';
import { Step } from '@/ui/controls/step';
import { useTheme } from '@/ui/theme';
import { useNow } from '@/ui/use-now';
import type { Adim } from './changes';
import type { UrunDurumu } from './rules';

const STATES = {
  yayinda: { label: '● Yayında', spoken: 'vitrinden gizle', tone: 'up', opacity: 1 },
  sinirDisi: { label: '↑ Öne al', spoken: 'en üste al, yayına girsin', tone: 'goldDim', opacity: 0.75 },
  gizli: { label: '○ Gizli', spoken: 'vitrinde yayınla', tone: 'inkDim', opacity: 0.45 },
} as const;

export interface UrunIslemleri {
  yayinDegistir(urun: VitrinUrunu): void;
  siraDegistir(index: number, step: Adim): void;
  paylasimAc(urun: VitrinUrunu): void;
  formAc(urun: VitrinUrunu | null): void;
  sil(urun: VitrinUrunu): void;
}

interface Props {
  urun: VitrinUrunu;
  durum: UrunDurumu;
  index: number;
  count: number;
  /** Of the last 30 days; null while the figures are not known. */
  bakilma: number | null;
  /** Its deletion is on its way. */
  siliniyor: boolean;
  islemler: UrunIslemleri;
}

export function ProductRow({ urun, durum, index, count, bakilma, siliniyor, islemler }: Props) {
  const { colors } = useTheme();
  const { yayinDegistir, siraDegistir, paylasimAc, formAc, sil } = islemler;
  const { label, spoken, tone } = STATES[durum];
  const opacity = siliniyor ? 0.3 : STATES[durum].opacity;
  const { name } = urun;
  const [cover] = urunFotolari(urun);
  return (
    <View
      testID={`urun-${urun.id}`}
      style={[panelStyles.ruled, styles.product, { borderTopColor: colors.hair }]}
    >
      <View style={styles.head}>
        <View aria-hidden style={[styles.cover, { opacity, backgroundColor: colors.appBg2 }]}>
          {cover ? (
            <Image source={{ uri: gorsel(cover, 300) }} style={StyleSheet.absoluteFill} />
          ) : (
            <PanelText style={styles.ring}>💍</PanelText>
          )}
        </View>
        <View style={panelStyles.grow}>
          <View style={[styles.words, { opacity }]}>
            <PanelText numberOfLines={1} style={styles.name}>
              {name}
            </PanelText>
            <InfoLine urun={urun} />
            {durum === 'sinirDisi' && (
              <PanelText tone="goldDim" style={[panelStyles.rowDetail, panelStyles.bold]}>
                Yayında değil · vitrin sınırı — “Öne al” ile yayına girer
              </PanelText>
            )}
          </View>
          <View style={styles.line}>
            <PanelText
              tone="inkDim"
              style={[panelStyles.rowDetail, { opacity }]}
            >{`❤\uFE0F ${urun.likes ?? 0}`}</PanelText>
            {bakilma !== null && (
              <PanelText
                tone="inkDim"
                style={[panelStyles.rowDetail, { opacity }]}
              >{`👁 ${bakilma}`}</PanelText>
            )}
            <Chip
              label={label}
              spoken={`${name} ${spoken}`}
              tone={tone}
              onPress={() => (durum === 'sinirDisi' ? siraDegistir(index, 'ust') : yayinDegistir(urun))}
              style={[styles.chip, styles.atEnd]}
            />
          </View>
        </View>
      </View>
      <View style={[styles.line, styles.controls]}>
        {count > 1 && (
          <>
            <Step
              sign="↑"
              spoken={`${name} yukarı taşı`}
              disabled={index === 0}
              onPress={() => siraDegistir(index, -1)}
              style={styles.step}
            />
            <Step
              sign="↓"
              spoken={`${name} aşağı taşı`}
              disabled={index === count - 1}
              onPress={() => siraDegistir(index, 1)}
              style={styles.step}
            />
          </>
        )}
        {index >= 2 && <TextLink label="En üste" tone="inkDim" onPress={() => siraDegistir(index, 'ust')} />}
        <TextLink
          label="📤"
          spoken={`${name} ürününü paylaş`}
          onPress={() => paylasimAc(urun)}
          style={styles.atEnd}
        />
        <Chip
          label="Düzenle"
          tone="accent"
          onPress={() => formAc(urun)}
          style={[styles.chip, { borderColor: colors.hair }]}
        />
        <TextLink label="Sil" tone="down" busy={siliniyor} onPress={() => sil(urun)} />
      </View>
    </View>
  );
}

/** The only part of the list that a new board redraws. */
function InfoLine({ urun }: { urun: VitrinUrunu }) {
  const now = useNow();
  const fiyat = useAppValue((app) => {
    const canli = urunCanliFiyat(urun, app.products);
    if (canli === null) return urun.price ?? '';
    return `${formatTL(canli)} · ${trKucuk(tahtaEtiketi(app, now)?.kisa ?? 'canlı')}`;
  });
  const line = [miktarYazisi(urun), fiyat].filter(Boolean).join('  ·  ');
  if (!line) return null;
  return (
    <PanelText tone="inkDim" style={panelStyles.rowDetail}>
      {line}
    </PanelText>
  );
}

const styles = StyleSheet.create({
  product: { gap: 8 },
  head: { flexDirection: 'row', gap: 12 },
  cover: {
    width: 68,
    height: 68,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    overflow: 'hidden',
  },
  ring: { fontSize: 28 },
  words: { gap: 2 },
  name: { fontSize: 14.5, fontWeight: '700' },
  line: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  controls: { flexWrap: 'wrap', columnGap: 6, rowGap: 0 },
  atEnd: { marginLeft: 'auto' },
  chip: { minHeight: 32, paddingHorizontal: 11 },
  step: { width: 32, borderColor: 'transparent' },
});
