import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { LIST_MARGIN, LIST_WIDTH } from '@/history/boards/list';
import { gunAdi, kisaTarih, tamTarih } from '@/history/days';
import { useApp } from '@/shell/state/use-app';
import { Press } from '@/ui/controls/press';
import { BottomSheet } from '@/ui/sheet/bottom-sheet';
import { useTheme } from '@/ui/theme';
import { useToday } from '@/ui/use-now';
import { CHIP_DAYS } from './closings';
import { TimeChip } from './time-chip';

interface Props {
  /** Newest first. */
  tarihler: string[];
  /** May be gone, after a reload that brought fewer days. */
  selected: string | undefined;
  onSelect: (tarih: string) => void;
}

/** Chips for the newest days, and a sheet for the older ones. */
export function DayPicker({ tarihler, selected, onSelect }: Props) {
  const { colors } = useTheme();
  const now = useToday();
  const [sheetOpen, setSheetOpen] = useState(false);
  const older = tarihler.slice(CHIP_DAYS);
  const eskiGun = older.find((tarih) => tarih === selected);
  const pick = (tarih: string) => {
    onSelect(tarih);
    setSheetOpen(false);
  };
  return (
    <>
      <View role="tablist" style={styles.chips}>
        {tarihler.slice(0, CHIP_DAYS).map((tarih) => (
          <TimeChip
            key={tarih}
            role="tab"
            title={gunAdi(tarih, now)}
            note={kisaTarih(tarih)}
            spoken={`${gunAdi(tarih, now)}, ${kisaTarih(tarih)}`}
            color={colors.accent}
            selected={tarih === selected}
            onPress={() => onSelect(tarih)}
            style={styles.day}
          />
        ))}
        {older.length > 0 && (
          <TimeChip
            title={eskiGun ? kisaTarih(eskiGun) : 'Daha eski'}
            note="tarih seç ▾"
            spoken={eskiGun ? `${tamTarih(eskiGun)}, başka tarih seç` : 'Daha eski bir tarih seç'}
            color={colors.accent}
            selected={eskiGun !== undefined}
            onPress={() => setSheetOpen(true)}
            style={[styles.day, styles.older]}
          />
        )}
      </View>
      <BottomSheet
        open={sheetOpen}
        onClose={() => setSheetOpen(false)}
        title="Tarih seç"
        closeText={null}
        background={colors.card}
        maxHeight={0.6}
        contentStyle={styles.dates}
      >
        {older.map((tarih) => (
          <DateRow key={tarih} tarih={tarih} selected={tarih === selected} onPress={() => pick(tarih)} />
        ))}
      </BottomSheet>
    </>
  );
}

function DateRow({ tarih, selected, onPress }: { tarih: string; selected: boolean; onPress: () => void }) {
  const { buyukYazi } = useApp();
  const { colors } = useTheme();
  const fontSize = buyukYazi ? 20 : 15.5;
  return (
    <Press
      spoken={tamTarih(tarih)}
      aria-selected={selected}
      onPress={onPress}
      style={[styles.date, { borderColor: colors.cardEdge }]}
    >
      <Text style={[styles.dateName, selected && styles.bold, { fontSize, color: colors.ink }]}>
        {tamTarih(tarih)}
      </Text>
      {selected && <Text style={[styles.bold, { fontSize, color: colors.accent }]}>✓</Text>}
    </Press>
  );
}

const styles = StyleSheet.create({
  chips: {
    flexDirection: 'row',
    gap: 6,
    width: '100%',
    maxWidth: LIST_WIDTH,
    alignSelf: 'center',
    paddingHorizontal: LIST_MARGIN,
    paddingVertical: 12,
  },
  day: { flex: 1, paddingHorizontal: 4 },
  older: { flex: 0.8 },
  dates: { gap: 0 },
  date: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 50,
    paddingVertical: 10,
    borderTopWidth: StyleSheet.hairlineWidth,
  },
  dateName: { flex: 1 },
  bold: { fontWeight: '700' },
});
