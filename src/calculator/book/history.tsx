import { Pressable, StyleSheet, Text, View } from 'react-native';
import { hesapTL } from '@/core/bill/amounts';
import { hafifTitresim } from '@/platform/haptics';
import { useApp } from '@/shell/state/use-app';
import { ekEylemler } from '@/ui/accessibility/long-press';
import { Icon } from '@/ui/icon';
import { type GunGrubu, gunEtiketi } from '../bills/days';
import type { SakliAdisyon } from '../bills/record';
import { Amount } from '../cards/pieces';
import { hesapOkunan } from '../texts';
import { adisyonYazilari } from './texts';

interface RowActions {
  show(adisyon: SakliAdisyon): void;
  remove(adisyon: SakliAdisyon): void;
}

interface Props extends RowActions {
  groups: readonly GunGrubu[];
  today: number;
  share(gun: string): void;
}

export function Gecmis({ groups, today, share, show, remove }: Props) {
  const { colors } = useApp();
  return (
    <>
      {groups.map(({ gun, ciro, adisyonlar }) => {
        const etiket = gunEtiketi(gun, today);
        return (
          <View key={gun}>
            <View style={styles.day}>
              <View
                accessible
                role="heading"
                aria-label={`${etiket}, ciro ${hesapOkunan(ciro)}`}
                style={styles.dayTitle}
              >
                <Text style={[styles.dayName, { color: colors.ink }]}>{etiket}</Text>
                <Amount style={[styles.amount, { color: colors.goldDim }]}>{hesapTL(ciro)}</Amount>
              </View>
              <Pressable
                role="button"
                aria-label={`${etiket} gün sonu özetini paylaş`}
                hitSlop={6}
                onPress={() => share(gun)}
                style={[styles.share, { borderColor: colors.hair }]}
              >
                <Text maxFontSizeMultiplier={1.3} style={[styles.shareLabel, { color: colors.accent }]}>
                  Paylaş ↗
                </Text>
              </Pressable>
            </View>
            {adisyonlar.map((adisyon, index) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: restored bills may share an id; this place outlasts a save
              <Row key={adisyonlar.length - index} adisyon={adisyon} show={show} remove={remove} />
            ))}
          </View>
        );
      })}
      <Text style={[styles.note, { color: colors.inkFaint }]}>
        Kayıtlar yalnızca bu telefonda saklanır. Ayrıntısı ve makbuzu için satıra dokun; silmek için basılı
        tut. Bir günün özetini metin olarak göndermek için o günün yanındaki Paylaş düğmesine dokun.
      </Text>
    </>
  );
}

function Row({ adisyon, show, remove }: RowActions & { adisyon: SakliAdisyon }) {
  const { colors } = useApp();
  const { satir, tutar, eksi, okunan } = adisyonYazilari(adisyon);
  return (
    <Pressable
      role="button"
      aria-label={okunan}
      accessibilityHint="Ayrıntıyı ve makbuzu açar"
      {...ekEylemler([{ ad: 'Sil', yap: () => remove(adisyon) }])}
      onPress={() => {
        show(adisyon);
        hafifTitresim();
      }}
      onLongPress={() => remove(adisyon)}
      style={({ pressed }) => [
        styles.row,
        { borderTopColor: colors.hair },
        pressed && { backgroundColor: colors.appBg2 },
      ]}
    >
      <Text numberOfLines={1} style={[styles.text, { color: colors.inkDim }]}>
        {satir}
      </Text>
      <Amount style={[styles.amount, { color: eksi ? colors.down : colors.num }]}>{tutar}</Amount>
      <Icon name="chevron-forward" size={14} color={colors.inkFaint} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  day: { flexDirection: 'row', alignItems: 'center', gap: 10, paddingBottom: 6 },
  dayTitle: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 8 },
  dayName: { flex: 1, fontSize: 14, fontWeight: '800' },
  share: {
    minHeight: 32,
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 999,
    paddingHorizontal: 10,
  },
  shareLabel: { fontSize: 12, fontWeight: '700' },
  row: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    borderTopWidth: StyleSheet.hairlineWidth,
  },
  text: { flex: 1, fontSize: 12.5 },
  amount: { fontSize: 13.5 },
  note: { fontSize: 11.5, lineHeight: 16 },
});
