import { StyleSheet, Switch, Text, View } from 'react-native';
import type { ListedStory, OzetDegisikligi, OzetDurumu } from '@/core/stories/lists';
import { fixed } from '@/core/theme';
import { onayIste } from '@/panel/kit/dialogs';
import { useApp } from '@/shell/state/use-app';
import { RowAction, SectionLabel, StoryRow } from '../controls';

export function ModeratedStory(props: { story: ListedStory; onRemove: () => void; onRestore?: () => void }) {
  const { story, onRemove, onRestore } = props;
  const { colors } = useApp();
  const { gor, begen, wa, ara, magaza } = story.sayac;
  const complaints = story.sikayet > 0 ? ` · ${story.sikayet} şikâyet` : '';
  return (
    <StoryRow
      photo={story.gorsel}
      block={story.tur === 'oda' ? fixed.bordo : fixed.gold}
      actions={
        <>
          {onRestore && <RowAction text="Geri al" color={colors.up} onPress={onRestore} />}
          <RowAction text="Kaldır" color={colors.down} onPress={onRemove} />
        </>
      }
    >
      <Text style={[styles.author, { color: colors.inkFaint }]}>
        {{ kuyumcu: story.kuyumcu, oda: 'ODA', yenilik: 'YENİLİK' }[story.tur]}
      </Text>
      <Text numberOfLines={2} style={[styles.title, { color: colors.ink }]}>
        {story.baslik}
      </Text>
      <Text
        style={[styles.line, { color: colors.inkDim }]}
      >{`${gor} gördü · ♥ ${begen} · ${wa + ara + magaza} tıklama${complaints}`}</Text>
    </StoryRow>
  );
}

function summaryStatus({ kapali, gizli, tarih }: OzetDurumu) {
  if (kapali) return 'Kapalı — hiç yayınlanmıyor';
  if (gizli) return 'Bugünkü kaldırıldı — yarın yenisi gelir';
  return tarih ? 'Yayında — günün kapanış fiyatlarından' : 'Henüz özet yok (fiyat geçmişi bekleniyor)';
}

export function SummarySection(props: {
  ozet: OzetDurumu;
  busy: boolean;
  onChange: (body: OzetDegisikligi) => void;
}) {
  const { ozet, busy, onChange } = props;
  const { kapali, gizli, tarih } = ozet;
  const { colors } = useApp();
  const ozetKaldir = () =>
    onayIste(
      'Bugünkü Günün Özeti kaldırılsın mı?',
      'Halkalardan hemen iner. Yarın yeni günün özeti kendiliğinden gelir.',
      'Kaldır',
      () => onChange({ bugunGizli: true }),
      true,
    );
  const action = gizli ? (
    <RowAction
      text="Geri al"
      color={colors.up}
      disabled={busy}
      onPress={() => onChange({ bugunGizli: false })}
    />
  ) : (
    <RowAction text="Kaldır" color={colors.down} disabled={busy} onPress={ozetKaldir} />
  );
  return (
    <>
      <SectionLabel text="GÜNÜN ÖZETİ · OTOMATİK" />
      <StoryRow block={fixed.bordo} dim={kapali || gizli} actions={!kapali && tarih ? action : null}>
        <Text
          style={[styles.title, { color: colors.ink }]}
        >{`Günün Özeti${tarih ? ` · ${tarih.split('-').reverse().join('.')}` : ''}`}</Text>
        <Text style={[styles.line, { color: colors.inkDim }]}>{summaryStatus(ozet)}</Text>
      </StoryRow>
      <View style={styles.switchRow}>
        <Text style={[styles.switchText, { color: colors.inkDim }]}>Her gün otomatik yayınla</Text>
        <Switch
          accessibilityLabel="Günün Özeti her gün otomatik yayınlansın"
          value={!kapali}
          disabled={busy}
          onValueChange={(on) => onChange({ kapali: !on })}
          trackColor={{ true: fixed.bordo, false: colors.hair }}
          thumbColor="#fff"
          {...{ activeThumbColor: '#fff' }}
        />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  author: { fontSize: 11, fontWeight: '700' },
  title: { fontSize: 14, fontWeight: '700' },
  line: { fontSize: 12, fontVariant: ['tabular-nums'] },
  switchRow: { minHeight: 36, flexDirection: 'row', alignItems: 'center', gap: 12 },
  switchText: { flex: 1, fontSize: 12.5 },
});
