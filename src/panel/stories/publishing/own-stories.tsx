import { StyleSheet, Text, View } from 'react-native';
import { kendi } from '@/core/base/readers';
import type { HikayeDurumu, ListedStory } from '@/core/stories/lists';
import { fixed } from '@/core/theme';
import { TextLink } from '@/panel/kit/text';
import { Card } from '@/ui/card';
import { useIslemKilidi } from '@/ui/controls/use-action-lock';
import { Caption } from '@/ui/text/caption';
import { useTheme } from '@/ui/theme';
import { askToRemove } from '../dialogs';
import { StoryRow } from '../row';

const STATUSES: Record<HikayeDurumu, { text: string; color: string; counted?: true; removable?: true }> = {
  bekliyor: { text: 'Onay bekliyor', color: fixed.amber, removable: true },
  yayinda: { text: 'Yayında', color: '#2f8f5b', counted: true, removable: true },
  bitti: { text: 'Süresi doldu', color: '#9d8a8d', counted: true },
  reddedildi: { text: 'Reddedildi', color: '#c44b3d' },
  kaldirildi: { text: 'Kaldırıldı', color: '#9d8a8d' },
  askida: { text: 'Şikâyet nedeniyle incelemede', color: '#c44b3d' },
};

interface Props {
  stories: ListedStory[];
  onRemove: (story: ListedStory) => Promise<unknown>;
}

export function OwnStories({ stories, onRemove }: Props) {
  return (
    <Card>
      <Caption role="heading">HİKÂYELERİM</Caption>
      <View>
        {stories.map((story) => (
          <Row key={story.id} story={story} onRemove={() => onRemove(story)} />
        ))}
      </View>
    </Card>
  );
}

function Row({ story, onRemove }: { story: ListedStory; onRemove: () => Promise<unknown> }) {
  const { colors } = useTheme();
  const { mesgul, calistir } = useIslemKilidi();
  const status = kendi(STATUSES, story.durum);
  const reason = story.durum === 'reddedildi' && story.redNedeni ? ` · ${story.redNedeni}` : '';
  const { gor, begen, wa, ara, magaza } = story.sayac;
  return (
    <StoryRow
      photo={story.gorsel}
      block={colors.appBg2}
      busy={mesgul}
      actions={
        status?.removable && (
          <TextLink
            label="Kaldır"
            tone="down"
            onPress={() => askToRemove(story.baslik, () => calistir(onRemove))}
          />
        )
      }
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
