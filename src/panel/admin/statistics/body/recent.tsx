// The table of the stored measurements, as each of the two bodies draws it.
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { istatistikV2Al } from '@/core/api/admin/operations';
import { PanelText } from '@/panel/kit/text';
import { IST_GECMIS_EN_COK, type IstatistikOlcumu, kurulum, olcumZamani } from '../history';
import { istSayi } from '../numbers';
import { IstEtiket, Note, Ruled } from '../pieces';

interface Props {
  gecmis: IstatistikOlcumu[];
  now: number;
}

const KEPT = `Her ölçüm tarihiyle saklanır; en son ${IST_GECMIS_EN_COK} tanesi tutulur. Aynı gün içinde yenilerseniz o günün kaydı güncellenir.`;

export function RecentDetailed({ gecmis, now }: Props) {
  if (gecmis.length < 2) return null;
  const counts = gecmis.map((olcum) => istatistikV2Al(olcum)?.cihaz);
  return (
    <Ruled>
      <IstEtiket ilk>SON ÖLÇÜMLER</IstEtiket>
      <View style={[styles.row, styles.head]}>
        <Note style={styles.title}>AKTİF 30G</Note>
        <View style={styles.change} />
        <Note style={[styles.title, styles.figure]}>TOPLAM</Note>
      </View>
      {gecmis.map(({ guncellendi }, i) => {
        const [own, before] = [counts[i], counts[i + 1]];
        return (
          <Row key={guncellendi} time={olcumZamani(guncellendi, now)} first={i === 0}>
            <Figure>{own ? istSayi(own.aktif30g) : '—'}</Figure>
            <Change by={own && before ? own.aktif30g - before.aktif30g : null} minus="−" write={istSayi} />
            <Figure>{own ? istSayi(own.toplam) : '—'}</Figure>
          </Row>
        );
      })}
      <Note>{KEPT} “—”: eski biçimli ölçüm (web önizlemesini de sayıyordu), karşılaştırılmaz.</Note>
    </Ruled>
  );
}

export function RecentOlder({ gecmis, now }: Props) {
  if (gecmis.length < 2) return null;
  return (
    <Ruled>
      <IstEtiket ilk>SON ÖLÇÜMLER</IstEtiket>
      {gecmis.map((olcum, i) => {
        const before = gecmis[i + 1];
        return (
          <Row key={olcum.guncellendi} time={olcumZamani(olcum.guncellendi, now)} first={i === 0}>
            <Figure>{kurulum(olcum)}</Figure>
            <Change by={before ? kurulum(olcum) - kurulum(before) : null} minus="-" write={String} />
          </Row>
        );
      })}
      <Note>{KEPT}</Note>
    </Ruled>
  );
}

function Row({ time, first, children }: { time: string; first: boolean; children: ReactNode }) {
  return (
    <View accessible style={styles.row}>
      <PanelText tone={first ? 'ink' : 'inkDim'} style={styles.time}>
        {first ? `${time} · son ölçüm` : time}
      </PanelText>
      {children}
    </View>
  );
}

function Figure({ children }: { children: ReactNode }) {
  return <PanelText style={[styles.cell, styles.figure]}>{children}</PanelText>;
}

function Change({ by, minus, write }: { by: number | null; minus: string; write: (n: number) => string }) {
  return (
    <PanelText tone={!by ? 'inkFaint' : by > 0 ? 'up' : 'down'} style={[styles.cell, styles.change]}>
      {by === null ? '—' : by === 0 ? '0' : (by > 0 ? '+' : minus) + write(Math.abs(by))}
    </PanelText>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  head: { justifyContent: 'flex-end' },
  title: { fontSize: 9.5, fontWeight: '700', textAlign: 'right' },
  time: { flex: 1, fontSize: 12.5 },
  cell: { fontSize: 12.5, fontWeight: '700', textAlign: 'right', fontVariant: ['tabular-nums'] },
  figure: { minWidth: '18%' },
  change: { minWidth: '15%' },
});
