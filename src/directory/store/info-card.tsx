import type { ComponentType, ReactNode } from 'react';
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { geciciNotu } from '@/core/hours/closure';
import { calismaDurumu } from '@/core/hours/status';
import { haftalikCoz, saatSatirlari } from '@/core/hours/week';
import type { RehberKuyumcusu } from '@/core/members/types';
import { telBicimle, telVarMi } from '@/core/text/phone';
import { Card } from '@/ui/card';
import { Press } from '@/ui/controls/press';
import { useTheme } from '@/ui/theme';
import { iletisim } from './actions';
import { KayitsizIletisim, UyeIletisimi } from './contacts';
import { type IconProps, IkPin, IkSaat, IkTakvim, IkTel } from './icons';
import type { Ziyaret } from './use-visit';

interface Props {
  shop: RehberKuyumcusu;
  now: number;
  say: Ziyaret['say'];
}

/** Where the shop is, when it is open, and the ways to reach it. */
export function BilgiKarti({ shop, now, say }: Props) {
  const { colors } = useTheme();
  const { ara, yolTarifi } = iletisim(shop, say);
  const gecici = geciciNotu(shop.geciciKapali, now);
  const uye = shop.tier !== 'yok';
  return (
    <Card style={styles.card}>
      <Row
        Ikon={IkPin}
        onPress={shop.semt ? yolTarifi : undefined}
        label={shop.semt ? `${shop.semt}, Tolvaz, yol tarifi al` : undefined}
      >
        {!!shop.semt && <Text style={[styles.strong, { color: colors.ink }]}>{shop.semt}</Text>}
        <Text style={[styles.text, { color: colors.inkFaint }]}>Tolvaz</Text>
      </Row>
      {uye && telVarMi(shop.tel) && (
        <Row Ikon={IkTel} onPress={ara} label={`${telBicimle(shop.tel)}, ara`}>
          <Text style={[styles.strong, styles.figures, { color: colors.ink }]}>{telBicimle(shop.tel)}</Text>
        </Row>
      )}
      {gecici && (
        <Row
          Ikon={IkTakvim}
          color={gecici.bugun ? colors.down : undefined}
          label={gecici.not ? `${gecici.baslik}, ${gecici.not}` : gecici.baslik}
        >
          <Text style={[styles.text, { color: colors.inkDim }]}>
            <Text style={[styles.strong, { color: gecici.bugun ? colors.down : colors.ink }]}>
              {gecici.baslik}
            </Text>
            {gecici.not && ` · ${gecici.not}`}
          </Text>
        </Row>
      )}
      <Saatler shop={shop} now={now} />
      <View style={[styles.contacts, { borderColor: colors.hair }]}>
        {uye ? <UyeIletisimi shop={shop} say={say} /> : <KayitsizIletisim name={shop.name} />}
      </View>
    </Card>
  );
}

function Saatler({ shop, now }: Omit<Props, 'say'>) {
  const { colors } = useTheme();
  const { fontScale } = useWindowDimensions();
  const hafta = haftalikCoz(shop.hours, shop.workHours, shop.closedDays);
  const satirlar = saatSatirlari(hafta);
  const durum = calismaDurumu(hafta, now, shop.geciciKapali);
  if (satirlar.length === 0) return null;
  const color = durum?.acik ? colors.up : colors.down;
  return (
    <Row Ikon={IkSaat}>
      <View style={styles.timetable}>
        <View style={styles.lines}>
          {satirlar.map(({ gunler, saat, kapali }) => (
            <View key={gunler} accessible style={styles.line}>
              <View style={{ width: 78 * Math.max(1, fontScale) }}>
                <Text style={[styles.text, { color: colors.inkFaint }]}>{gunler}</Text>
              </View>
              <Text
                style={[styles.text, styles.figures, { color: kapali ? colors.inkFaint : colors.inkDim }]}
              >
                {saat}
              </Text>
            </View>
          ))}
        </View>
        {durum && (
          <View style={[styles.badge, { backgroundColor: `${color}1F` }]}>
            <View style={[styles.dot, { backgroundColor: color }]} />
            <Text style={[styles.badgeText, { color }]}>{durum.acik ? 'Açık' : 'Kapalı'}</Text>
          </View>
        )}
      </View>
      {!!durum?.detay && (
        <Text style={[styles.detail, { color: colors.inkFaint }]}>
          {durum.acik ? `${durum.detay} hizmette` : durum.detay}
        </Text>
      )}
    </Row>
  );
}

interface RowProps {
  Ikon: ComponentType<IconProps>;
  color?: string;
  /** With it the row is one thing to a screen reader. */
  label?: string;
  onPress?(): void;
  children: ReactNode;
}

function Row({ Ikon, color, label, onPress, children }: RowProps) {
  const { colors } = useTheme();
  const content = (
    <>
      <View style={styles.icon}>
        <Ikon color={color ?? colors.goldDim} />
      </View>
      <View style={styles.rowTexts}>{children}</View>
    </>
  );
  return onPress ? (
    <Press spoken={label} onPress={onPress} style={styles.row}>
      {content}
    </Press>
  ) : (
    <View accessible={label !== undefined} aria-label={label} style={styles.row}>
      {content}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 0, paddingTop: 8 },
  row: { flexDirection: 'row', gap: 11, paddingVertical: 8 },
  icon: { width: 17, paddingTop: 1.5 },
  rowTexts: { flex: 1 },
  text: { fontSize: 13.5, lineHeight: 20 },
  strong: { fontSize: 14.5, lineHeight: 20, fontWeight: '700' },
  figures: { fontVariant: ['tabular-nums'] },
  timetable: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'flex-start',
    justifyContent: 'space-between',
    gap: 4,
  },
  lines: { gap: 2, flexShrink: 1 },
  line: { flexDirection: 'row', flexWrap: 'wrap' },
  badge: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 5,
    borderRadius: 999,
    paddingHorizontal: 9,
    paddingVertical: 4,
  },
  dot: { width: 6, height: 6, borderRadius: 3 },
  badgeText: { fontSize: 12, fontWeight: '700' },
  detail: { fontSize: 12, marginTop: 6 },
  contacts: { gap: 8, marginTop: 6, paddingTop: 14, borderTopWidth: StyleSheet.hairlineWidth },
});
