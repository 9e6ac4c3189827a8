import { StyleSheet, Text, View } from 'react-native';
import { hesapTL } from '@/core/bill/amounts';
import { hapticSelect } from '@/platform/haptics';
import { ekEylemler } from '@/ui/accessibility/long-press';
import { Chip } from '@/ui/controls/chip';
import { Press } from '@/ui/controls/press';
import { Icon } from '@/ui/icon';
import { useTheme } from '@/ui/theme';
import { type GunGrubu, gunEtiketi } from '../bills/days';
import type { SakliAdisyon } from '../bills/record';
import { Amount } from '../cards/pieces';
import { hesapOkunan } from '../numbers';
import { adisyonYazilari } from './texts';

interface RowActions {
  show(adisyon: SakliAdisyon): void;
  remove(adisyon: SakliAdisyon): void;
}

interface Props extends RowActions {
  groups: readonly GunGrubu[];
  today: number;
  sharing: boolean;
  share(gun: string): void;
}

export function Gecmis({ groups, today, sharing, share, show, remove }: Props) {
  const { colors } = useTheme();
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
              <Chip
                label="Paylaş ↗"
                spoken={`${etiket} gün sonu özetini paylaş`}
                tone="accent"
                disabled={sharing}
                onPress={() => share(gun)}
              />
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
  const { colors } = useTheme();
  const { satir, tutar, eksi, okunan } = adisyonYazilari(adisyon);
  return (
    <Press
      spoken={okunan}
      hint="Ayrıntıyı ve makbuzu açar"
      {...ekEylemler([{ ad: 'Sil', yap: () => remove(adisyon) }])}
      onPress={() => {
        show(adisyon);
        hapticSelect();
      }}
      onLongPress={() => remove(adisyon)}
      pressedStyle={{ backgroundColor: colors.appBg2 }}
      style={[styles.row, { borderTopColor: colors.hair }]}
    >
      <Text numberOfLines={1} style={[styles.text, { color: colors.inkDim }]}>
        {satir}
      </Text>
      <Amount style={[styles.amount, { color: eksi ? colors.down : colors.num }]}>{tutar}</Amount>
      <Icon name="chevron-forward" size={14} color={colors.inkFaint} />
    </Press>
  );
}

const styles = StyleSheet.create({
  day: { flexDirection: 'row', alignItems: 'center', gap: 10, paddingBottom: 6 },
  dayTitle: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 8 },
  dayName: { flex: 1, fontSize: 14, fontWeight: '800' },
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
