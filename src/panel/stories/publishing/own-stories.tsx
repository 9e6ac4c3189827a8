import { StyleSheet, Text } from 'react-native';
import { kendi } from '@/core/base/readers';
import type { HikayeDurumu, ListedStory } from '@/core/stories/lists';
import { useApp } from '@/shell/state/use-app';
import { RowAction, SectionLabel, StoryCard, StoryRow } from '../controls';

const STATUSES: Record<HikayeDurumu, { text: string; color: string; counted?: true; removable?: true }> = {
  bekliyor: { text: 'Onay bekliyor', color: '#c07a1a', removable: true },
  yayinda: { text: 'Yayında', color: '#2f8f5b', counted: true, removable: true },
  bitti: { text: 'Süresi doldu', color: '#9d8a8d', counted: true },
  reddedildi: { text: 'Reddedildi', color: '#c44b3d' },
  kaldirildi: { text: 'Kaldırıldı', color: '#9d8a8d' },
  askida: { text: 'Şikâyet nedeniyle incelemede', color: '#c44b3d' },
};

export function OwnStories({
  stories,
  onRemove,
}: {
  stories: ListedStory[];
  onRemove: (story: ListedStory) => void;
}) {
  return (
    <StoryCard>
      <SectionLabel text="HİKÂYELERİM" above={0} />
      {stories.map((story) => (
        <Row key={story.id} story={story} onRemove={() => onRemove(story)} />
      ))}
    </StoryCard>
  );
}

function Row({ story, onRemove }: { story: ListedStory; onRemove: () => void }) {
  const { colors } = useApp();
  const status = kendi(STATUSES, story.durum);
  const reason = story.durum === 'reddedildi' && story.redNedeni ? ` · ${story.redNedeni}` : '';
  const { gor, begen, wa, ara, magaza } = story.sayac;
  return (
    <StoryRow
      photo={story.gorsel}
      block={colors.appBg2}
      actions={status?.removable && <RowAction text="Kaldır" color={colors.down} onPress={onRemove} />}
    >
      <Text numberOfLines={1} style={[styles.title, { color: colors.ink }]}>
        {story.baslik}
      </Text>
      {status && <Text style={[styles.status, { color: status.color }]}>{status.text + reason}</Text>}
      {status?.counted && (
        <Text style={[styles.counters, { color: colors.inkDim }]}>
          <Text style={styles.bold}>{gor}</Text>
          {` kişi gördü · ♥ ${begen} · ${wa} WhatsApp · ${ara} arama · ${magaza} mağaza`}
        </Text>
      )}
    </StoryRow>
  );
}

const styles = StyleSheet.create({
  title: { fontSize: 14, fontWeight: '700' },
  status: { fontSize: 12, fontWeight: '700' },
  counters: { fontSize: 12, lineHeight: 16, fontVariant: ['tabular-nums'] },
  bold: { fontWeight: '700' },
});
