import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { LIST_MARGIN, LIST_WIDTH } from '@/history/boards/list';
import { gunAdi, kisaTarih, tamTarih } from '@/history/days';
import { useApp } from '@/shell/state/use-app';
import { Press } from '@/ui/controls/press';
import { BottomSheet } from '@/ui/sheet/bottom-sheet';
import { useToday } from '@/ui/use-now';
import { CHIP_DAYS } from './closings';
import { TimeChip } from './time-chip';

interface Props {
  /** Newest first. After midnight one may stand twice, so their place is what tells them apart. */
  tarihler: string[];
  /** May lie beyond the end, after a reload that brought fewer days. */
  selected: number;
  onSelect: (index: number) => void;
}

/** Chips for the newest days, and a sheet for the older ones. */
export function DayPicker({ tarihler, selected, onSelect }: Props) {
  const { colors } = useApp();
  const now = useToday();
  const [sheetOpen, setSheetOpen] = useState(false);
  const days = tarihler.map((tarih, index) => ({ tarih, index }));
  const eskiGun = selected >= CHIP_DAYS ? tarihler[selected] : undefined;
  const pick = (index: number) => {
    onSelect(index);
    setSheetOpen(false);
  };
  return (
    <>
      <View role="tablist" style={styles.chips}>
        {days.slice(0, CHIP_DAYS).map(({ tarih, index }) => (
          <TimeChip
            key={index}
            role="tab"
            title={gunAdi(tarih, now)}
            note={kisaTarih(tarih)}
            spoken={`${gunAdi(tarih, now)}, ${kisaTarih(tarih)}`}
            color={colors.accent}
            selected={index === selected}
            onPress={() => onSelect(index)}
            style={styles.day}
          />
        ))}
        {days.length > CHIP_DAYS && (
          <TimeChip
            title={eskiGun ? kisaTarih(eskiGun) : 'Daha eski'}
            note="tarih seç ▾"
            spoken={eskiGun ? `${tamTarih(eskiGun)}, başka tarih seç` : 'Daha eski bir tarih seç'}
            color={colors.accent}
            selected={selected >= CHIP_DAYS}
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
        {days.slice(CHIP_DAYS).map(({ tarih, index }) => (
          <DateRow key={index} tarih={tarih} selected={index === selected} onPress={() => pick(index)} />
        ))}
      </BottomSheet>
    </>
  );
}

function DateRow({ tarih, selected, onPress }: { tarih: string; selected: boolean; onPress: () => void }) {
  const { colors, buyukYazi } = useApp();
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
