import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { DuyuruKaydi } from '@/core/announcements/record';
import { getJewelerAnnouncements } from '@/core/api/jeweler';
import { duzMetin } from '@/core/text/server-text';
import { fixed } from '@/core/theme';
import { panelStyles } from '@/panel/kit/styles';
import { Muted, PanelText } from '@/panel/kit/text';
import { useApp } from '@/shell/state/use-app';
import { Badge } from '@/ui/badge';
import { Card } from '@/ui/card';
import { Press } from '@/ui/controls/press';
import { Icon } from '@/ui/icon';
import { useTheme } from '@/ui/theme';
import { useInSight } from '@/ui/use-in-sight';
import { useLoad } from '@/ui/use-load';
import { duyuruTarihi, kuyumcuDuyurulari } from './rules';
import { useReadMarks } from './use-read-marks';

const MOST_SHOWN = 5;

const loadShown = async (token: string) =>
  kuyumcuDuyurulari(await getJewelerAnnouncements(token)).slice(0, MOST_SHOWN);

export function KuyumcuDuyurulari() {
  const { jewelerToken } = useApp();
  const { colors } = useTheme();
  const { value: duyurular, reload } = useLoad(jewelerToken, loadShown);
  useInSight(reload, false);
  const { marks, mark } = useReadMarks();
  const [expanded, setExpanded] = useState<DuyuruKaydi['id'] | string>();
  if (!duyurular?.length || !marks) return null;

  const unread = duyurular.filter(({ id }) => !marks.includes(id));
  const keyOf = (duyuru: DuyuruKaydi) => duyuru.id ?? `at-${duyurular?.indexOf(duyuru)}`;
  function press(duyuru: DuyuruKaydi) {
    setExpanded(expanded === keyOf(duyuru) ? undefined : keyOf(duyuru));
    if (unread.includes(duyuru)) mark(duyuru.id);
  }

  return (
    <Card look={unread.length > 0 ? 'gold' : 'plain'} style={styles.card}>
      <View style={styles.line}>
        <Icon name="megaphone-outline" size={18} color={colors.accent} />
        <PanelText role="heading" tone="accent" style={[panelStyles.cardTitle, panelStyles.grow]}>
          Duyurular
        </PanelText>
        {unread.length > 0 && <Badge solid label={`${unread.length} yeni`} />}
      </View>
      {duyurular.map((duyuru, i) => (
        <Row
          key={keyOf(duyuru)}
          duyuru={duyuru}
          ruled={i > 0}
          unread={unread.includes(duyuru)}
          expanded={expanded === keyOf(duyuru)}
          onPress={() => press(duyuru)}
        />
      ))}
    </Card>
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
  const { colors } = useTheme();
  const content = duzMetin(duyuru.content).trim();
  return (
    <Press
      aria-expanded={expanded}
      onPress={onPress}
      style={[styles.row, ruled && { borderTopWidth: 1, borderTopColor: colors.hair }]}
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
    </Press>
  );
}

const styles = StyleSheet.create({
  card: { marginTop: 4, gap: 0, paddingBottom: 5 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  row: { gap: 3, paddingVertical: 11 },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: fixed.gold },
  title: { flex: 1, fontSize: 14.5 },
  important: { fontSize: 10, fontWeight: '800', letterSpacing: 1.2 },
});
