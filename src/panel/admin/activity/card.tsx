import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getAdminActivity } from '@/core/api/admin/accounts';
import { fixed } from '@/core/theme';
import { kisaZaman } from '@/panel/kit/dates';
import { Spinner } from '@/panel/kit/frame/page';
import { panelStyles } from '@/panel/kit/styles';
import { Muted, PanelText, TextLink } from '@/panel/kit/text';
import { useApp } from '@/shell/state/use-app';
import { Card } from '@/ui/card';
import { Choices } from '@/ui/controls/chip';
import { useTheme } from '@/ui/theme';
import { useInSight } from '@/ui/use-in-sight';
import { useLoad } from '@/ui/use-load';
import { islemBasligi, tutulanIslemler, type YoneticiIslemi } from './entries';

const FOLDED = 10;

const FILTERS = [
  { key: 'all', label: 'Tümü' },
  { key: 'no-logins', label: 'Girişler hariç' },
] as const;

export function YoneticiGunluguKarti() {
  const { adminToken } = useApp();
  const { value: log, error, reload } = useLoad(adminToken, getAdminActivity);
  useInSight(reload, false);
  const [filter, setFilter] = useState<(typeof FILTERS)[number]['key']>('all');
  const [unfolded, setUnfolded] = useState(false);
  const kept = tutulanIslemler(log ?? [], filter === 'no-logins');
  const shown = unfolded ? kept : kept.slice(0, FOLDED);

  return (
    <Card>
      <View style={panelStyles.row}>
        <PanelText role="heading" tone="accent" style={[panelStyles.cardTitle, panelStyles.grow]}>
          Son Yönetici İşlemleri
        </PanelText>
        <TextLink label="↻ Yenile" onPress={reload} />
      </View>
      <Muted>
        Sunucunun işlem günlüğü (uygulama, web yönetimi ve otomatik işler), yeniden eskiye son 50 kayıt. Her
        işlem günlüğe yazılmaz.
      </Muted>
      <Choices label="Gösterilen işlemler" options={FILTERS} value={filter} onChange={setFilter} />
      {error && <Muted tone="down">{error.message}</Muted>}
      {!log && !error && <Spinner />}
      {log && kept.length === 0 && (
        <Muted tone="inkFaint" style={styles.empty}>
          Kayıt yok.
        </Muted>
      )}
      {shown.map((islem, i) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: entries have no id, and rows no state
        <Entry key={i} islem={islem} ruled={i > 0} />
      ))}
      {kept.length > FOLDED && (
        <TextLink
          label={unfolded ? 'Daha az göster ▲' : `Tümünü göster (${kept.length}) ▼`}
          onPress={() => setUnfolded(!unfolded)}
          style={styles.fold}
        />
      )}
    </Card>
  );
}

function Entry({ islem, ruled }: { islem: YoneticiIslemi; ruled: boolean }) {
  const { colors } = useTheme();
  const { uyari, etiket, kim } = islemBasligi(islem);
  return (
    <View accessible style={[styles.entry, ruled && panelStyles.ruled, { borderTopColor: colors.hair }]}>
      <View style={styles.line}>
        <PanelText numberOfLines={1} style={[styles.text, styles.label, uyari && styles.warning]}>
          {etiket}
          <PanelText tone="inkFaint" style={styles.actor}>
            {kim}
          </PanelText>
        </PanelText>
        <PanelText tone="inkFaint" style={styles.time}>
          {kisaZaman(islem.date) ?? '—'}
        </PanelText>
      </View>
      {islem.detail !== '' && (
        <PanelText tone="inkDim" style={panelStyles.rowDetail}>
          {islem.detail}
        </PanelText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  text: { fontSize: 13 },
  empty: { textAlign: 'center' },
  entry: { gap: 2 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  label: { flex: 1, fontWeight: '700' },
  warning: { color: fixed.amber },
  actor: { fontWeight: '400' },
  time: { fontSize: 11, fontVariant: ['tabular-nums'] },
  fold: { alignSelf: 'center' },
});
