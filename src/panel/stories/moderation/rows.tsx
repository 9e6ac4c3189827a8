import { StyleSheet, Switch, Text, View } from 'react-native';
import type { ListedStory, OzetDegisikligi, OzetDurumu } from '@/core/stories/lists';
import { dotted } from '@/core/text/joined';
import { fixed } from '@/core/theme';
import { onayIste } from '@/panel/kit/dialogs';
import { TextLink } from '@/panel/kit/text';
import { useIslemKilidi } from '@/ui/controls/use-action-lock';
import { Caption } from '@/ui/text/caption';
import { useTheme } from '@/ui/theme';
import { askToRemove } from '../dialogs';
import { StoryRow } from '../row';

interface StoryProps {
  story: ListedStory;
  onRemove: () => Promise<unknown>;
  onRestore: () => Promise<unknown>;
}

export function ModeratedStory({ story, onRemove, onRestore }: StoryProps) {
  const { colors } = useTheme();
  const { mesgul, calistir } = useIslemKilidi();
  const { kuyumcu, baslik } = story;
  const { gor, begen, wa, ara, magaza } = story.sayac;
  const complaints = story.sikayet > 0 ? ` · ${story.sikayet} şikâyet` : '';
  return (
    <StoryRow
      photo={story.gorsel}
      block={story.tur === 'oda' ? fixed.bordo : fixed.gold}
      busy={mesgul}
      actions={
        <>
          {story.durum === 'askida' && (
            <TextLink label="Geri al" tone="up" onPress={() => calistir(onRestore)} />
          )}
          <TextLink
            label="Kaldır"
            tone="down"
            onPress={() => askToRemove(dotted(kuyumcu, baslik), () => calistir(onRemove))}
          />
        </>
      }
    >
      <Text style={[styles.author, { color: colors.inkFaint }]}>
        {{ kuyumcu, oda: 'ODA', yenilik: 'YENİLİK' }[story.tur]}
      </Text>
      <Text numberOfLines={2} style={[styles.title, { color: colors.ink }]}>
        {baslik}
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
  const { colors } = useTheme();
  const ozetKaldir = () =>
    onayIste(
      'Bugünkü Günün Özeti kaldırılsın mı?',
      'Halkalardan hemen iner. Yarın yeni günün özeti kendiliğinden gelir.',
      'Kaldır',
      () => onChange({ bugunGizli: true }),
      true,
    );
  const action = gizli ? (
    <TextLink label="Geri al" tone="up" onPress={() => onChange({ bugunGizli: false })} />
  ) : (
    <TextLink label="Kaldır" tone="down" onPress={ozetKaldir} />
  );
  return (
    <View>
      <Caption role="heading" style={styles.caption}>
        GÜNÜN ÖZETİ · OTOMATİK
      </Caption>
      <StoryRow
        block={fixed.bordo}
        dim={kapali || gizli}
        busy={busy}
        actions={!kapali && tarih ? action : null}
      >
        <Text
          style={[styles.title, { color: colors.ink }]}
        >{`Günün Özeti${tarih ? ` · ${tarih.split('-').reverse().join('.')}` : ''}`}</Text>
        <Text style={[styles.line, { color: colors.inkDim }]}>{summaryStatus(ozet)}</Text>
      </StoryRow>
      <View style={styles.switchRow}>
        <Text style={[styles.switchText, { color: colors.inkDim }]}>Her gün otomatik yayınla</Text>
        <Switch
          accessibilityState={{ busy }}
          accessibilityLabel="Günün Özeti her gün otomatik yayınlansın"
          value={!kapali}
          disabled={busy}
          onValueChange={(on) => onChange({ kapali: !on })}
          trackColor={{ true: fixed.bordo, false: colors.hair }}
          thumbColor="#fff"
          {...{ activeThumbColor: '#fff' }}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  caption: { marginBottom: 6 },
  author: { fontSize: 11, fontWeight: '700' },
  title: { fontSize: 14, fontWeight: '700' },
  line: { fontSize: 12, fontVariant: ['tabular-nums'] },
  switchRow: { minHeight: 36, flexDirection: 'row', alignItems: 'center', gap: 12 },
  switchText: { flex: 1, fontSize: 12.5 },
});
