import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { getJewelerAnnouncements } from '@/core/api/jeweler';
import { duzMetin } from '@/core/text/server-text';
import { fixed } from '@/core/theme';
import type { DuyuruKaydi } from '@/core/tv/band';
import { panelStyles } from '@/panel/kit/styles';
import { Muted, PanelText } from '@/panel/kit/text';
import { useApp } from '@/shell/state/use-app';
import { Icon } from '@/ui/icon';
import { useLoad } from '@/ui/use-load';
import { duyuruTarihi, kuyumcuDuyurulari } from './rules';
import { useReadMarks } from './use-read-marks';

const MOST_SHOWN = 5;

const loadShown = async (token: string) =>
  kuyumcuDuyurulari(await getJewelerAnnouncements(token)).slice(0, MOST_SHOWN);

export function KuyumcuDuyurulari() {
  const { colors, jewelerToken } = useApp();
  const { value: duyurular } = useLoad(jewelerToken, loadShown);
  const { marks, mark } = useReadMarks();
  const [expanded, setExpanded] = useState<DuyuruKaydi | null>(null);
  if (!duyurular?.length || !marks) return null;

  const unread = duyurular.filter(({ id }) => !marks.includes(id));
  function press(duyuru: DuyuruKaydi) {
    setExpanded(expanded === duyuru ? null : duyuru);
    if (unread.includes(duyuru)) mark(duyuru.id);
  }

  return (
    <View
      style={[
        styles.card,
        { backgroundColor: colors.card, borderColor: unread.length > 0 ? fixed.gold : colors.hair },
      ]}
    >
      <View style={styles.line}>
        <Icon name="megaphone-outline" size={18} color={colors.accent} />
        <PanelText role="heading" tone="accent" style={[panelStyles.cardTitle, panelStyles.grow]}>
          Duyurular
        </PanelText>
        {unread.length > 0 && (
          <View style={styles.badge}>
            <PanelText style={styles.badgeText}>{`${unread.length} yeni`}</PanelText>
          </View>
        )}
      </View>
      {duyurular.map((duyuru, i) => (
        <Row
          key={duyuru.id ?? `at-${i}`}
          duyuru={duyuru}
          ruled={i > 0}
          unread={unread.includes(duyuru)}
          expanded={expanded === duyuru}
          onPress={() => press(duyuru)}
        />
      ))}
    </View>
  );
}

interface RowProps {
  duyuru: DuyuruKaydi;
  ruled: boolean;
  unread: boolean;
  expanded: boolean;
  onPress: () => void;
}

function Row({ duyuru, ruled, unread, expanded, onPress }: RowProps) {
  const { colors } = useApp();
  const content = duzMetin(duyuru.content).trim();
  return (
    <Pressable
      role="button"
      aria-expanded={expanded}
      onPress={onPress}
      style={({ pressed }) => [
        styles.row,
        ruled && { borderTopWidth: 1, borderTopColor: colors.hair },
        pressed && panelStyles.dimmed,
      ]}
    >
      <View style={styles.line}>
        {unread && <View style={styles.dot} />}
        <PanelText
          numberOfLines={expanded ? undefined : 1}
          style={[styles.title, { fontWeight: unread ? '800' : '600' }]}
        >
          {duzMetin(duyuru.title).trim() || 'Duyuru'}
        </PanelText>
        <PanelText tone="inkFaint" style={panelStyles.rowDetail}>
          {duyuruTarihi(duyuru)}
        </PanelText>
      </View>
      {duyuru.annType === 'uyari' && (
        <PanelText tone="down" style={styles.important}>
          ÖNEMLİ
        </PanelText>
      )}
      {content !== '' && <Muted numberOfLines={expanded ? undefined : 2}>{content}</Muted>}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: { marginTop: 4, borderWidth: 1, borderRadius: 18, padding: 16, paddingBottom: 5 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  badge: { borderRadius: 999, paddingHorizontal: 9, paddingVertical: 3, backgroundColor: fixed.goldBright },
  badgeText: { fontSize: 11, fontWeight: '800', color: fixed.bordo },
  row: { gap: 3, paddingVertical: 11 },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: fixed.gold },
  title: { flex: 1, fontSize: 14.5 },
  important: { fontSize: 10, fontWeight: '800', letterSpacing: 1.2 },
});
