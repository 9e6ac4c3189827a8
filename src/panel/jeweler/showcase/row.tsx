import { Image, Pressable, StyleSheet, View } from 'react-native';
import { gorsel } from '@/core/api/images';
import { urunCanliFiyat } from '@/core/api/public';
import { urunFotolari, type VitrinUrunu } from '@/core/members/showcase';
import { formatTL } from '@/core/text/numbers';
import { tahtaEtiketi } from '@/core/text/times';
import { trKucuk } from '@/core/text/turkish';
import { panelStyles } from '@/panel/kit/styles';
import { PanelText, type Tone } from '@/panel/kit/text';
import { useApp, useAppValue } from '@/shell/state/use-app';
import type { Adim } from './keeper';
import { gramYaz, type UrunDurumu } from './rules';

const DURUMLAR = {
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
  islemler: UrunIslemleri;
}

export function ProductRow({ urun, durum, index, count, bakilma, islemler }: Props) {
  const { colors } = useApp();
  const { yayinDegistir, siraDegistir, paylasimAc, formAc, sil } = islemler;
  const { label, spoken, tone, opacity } = DURUMLAR[durum];
  const { name } = urun;
  const [cover] = urunFotolari(urun);
  return (
    <View
      testID={`urun-${urun.id}`}
      style={[panelStyles.ruled, styles.product, { borderTopColor: colors.hair }]}
    >
      <View style={[styles.head, { opacity }]}>
        <View aria-hidden style={[styles.cover, { backgroundColor: colors.appBg2 }]}>
          {cover ? (
            <Image source={{ uri: gorsel(cover, 300) }} style={StyleSheet.absoluteFill} />
          ) : (
            <PanelText style={styles.ring}>💍</PanelText>
          )}
        </View>
        <View style={panelStyles.grow}>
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
        <View style={styles.counts}>
          <PanelText tone="inkDim" style={panelStyles.rowDetail}>{`❤\uFE0F ${urun.likes ?? 0}`}</PanelText>
          {bakilma !== null && (
            <PanelText tone="inkDim" style={panelStyles.rowDetail}>{`👁 ${bakilma}`}</PanelText>
          )}
        </View>
      </View>
      <View style={styles.controls}>
        <Control
          label={label}
          spoken={`${name} ${spoken}`}
          tone={tone}
          onPress={() => (durum === 'sinirDisi' ? siraDegistir(index, 'ust') : yayinDegistir(urun))}
        />
        {count > 1 && (
          <>
            <Control
              label="↑"
              spoken={`${name} yukarı taşı`}
              disabled={index === 0}
              onPress={() => siraDegistir(index, -1)}
            />
            <Control
              label="↓"
              spoken={`${name} aşağı taşı`}
              disabled={index === count - 1}
              onPress={() => siraDegistir(index, 1)}
            />
          </>
        )}
        {index >= 2 && <Control label="En üste" onPress={() => siraDegistir(index, 'ust')} />}
      </View>
      <View style={styles.controls}>
        <Control label="📤" spoken={`${name} ürününü paylaş`} onPress={() => paylasimAc(urun)} />
        <Control label="Düzenle" tone="accent" onPress={() => formAc(urun)} />
        <Control label="Sil" tone="down" onPress={() => sil(urun)} />
      </View>
    </View>
  );
}

/** The only part of the list that a new board redraws. */
function InfoLine({ urun }: { urun: VitrinUrunu }) {
  const fiyat = useAppValue((app) => {
    const canli = urunCanliFiyat(urun, app.products);
    if (canli === null) return urun.price ?? '';
    return `${formatTL(canli)} · ${trKucuk(tahtaEtiketi(app)?.kisa ?? 'canlı')}`;
  });
  const line = [gramYaz(urun), fiyat].filter(Boolean).join('  ·  ');
  if (!line) return null;
  return (
    <PanelText tone="inkDim" style={panelStyles.rowDetail}>
      {line}
    </PanelText>
  );
}

interface ControlProps {
  label: string;
  onPress: () => void;
  spoken?: string;
  tone?: Tone;
  disabled?: boolean;
}

/** Those of a line share its width. */
function Control({ label, onPress, spoken, tone = 'inkDim', disabled }: ControlProps) {
  const { colors } = useApp();
  return (
    <Pressable
      role="button"
      aria-label={spoken}
      disabled={disabled}
      hitSlop={2}
      onPress={onPress}
      style={({ pressed }) => [
        styles.control,
        { borderColor: colors.hair },
        (pressed || disabled) && styles.faded,
      ]}
    >
      <PanelText tone={tone} style={styles.controlLabel}>
        {label}
      </PanelText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  product: { gap: 6 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 10, marginBottom: 4 },
  cover: {
    width: 56,
    height: 56,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    overflow: 'hidden',
  },
  ring: { fontSize: 24 },
  name: { fontSize: 14.5, fontWeight: '700' },
  counts: { alignItems: 'flex-end', gap: 3 },
  controls: { flexDirection: 'row', gap: 6 },
  control: {
    flexGrow: 1,
    minWidth: 34,
    minHeight: 36,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 10,
    paddingHorizontal: 5,
  },
  faded: { opacity: 0.35 },
  controlLabel: { fontSize: 12.5, fontWeight: '700' },
});
