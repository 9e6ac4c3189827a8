import { StyleSheet, Text } from 'react-native';
import { adminHikayeEkle, adminHikayeKarar, adminHikayeSil } from '@/core/api/admin/messages';
import type { ListedStory } from '@/core/stories/lists';
import { serif } from '@/core/theme';
import { useApp } from '@/shell/state/use-app';
import { Hint, SectionLabel, StoryCard } from '../controls';
import { askToRemove, errorText } from '../dialogs';
import { ChamberStoryForm } from './form';
import { ModeratedStory, SummarySection } from './rows';
import { useModeration } from './use-moderation';

/** The admin's card: what is live and what is suspended, the day's summary, and the chamber's own stories. */
export function HikayeYonetimKarti() {
  const { colors, adminToken } = useApp();
  const { list, error, changeStory, ozetDegistir, summaryBusy } = useModeration(adminToken);
  const suspended = list?.hikayeler.filter(({ durum }) => durum === 'askida') ?? [];
  const live = list?.hikayeler.filter(({ durum }) => durum === 'yayinda') ?? [];

  const remove = ({ id, kuyumcu, baslik }: ListedStory) =>
    askToRemove(kuyumcu ? `${kuyumcu} · ${baslik}` : baslik, () =>
      changeStory((token) => adminHikayeSil(token, id)),
    );
  const restore = ({ id }: ListedStory) => changeStory((token) => adminHikayeKarar(token, id, true));

  return (
    <StoryCard>
      <Text role="heading" style={[styles.title, { color: colors.accent }]}>
        Hikâyeler
      </Text>
      <Hint text='Üye kuyumcuların hikâyeleri (paketindeki günlük hak kadar — Paket ayarları) onaysız yayına girer, 24 saat kalır. Uygunsuz bir hikâyeyi buradan "Kaldır" ile yayından indirebilirsin.' />
      {error && (
        <Text role="alert" style={[styles.error, { color: colors.down }]}>
          {errorText(error)}
        </Text>
      )}

      {suspended.length > 0 && (
        <SectionLabel text={`ŞİKÂYETLE KALDIRILANLAR · ${suspended.length}`} color={colors.down} />
      )}
      {suspended.map((story) => (
        <ModeratedStory
          key={story.id}
          story={story}
          onRemove={() => remove(story)}
          onRestore={() => restore(story)}
        />
      ))}

      {list?.ozet && <SummarySection ozet={list.ozet} busy={summaryBusy} onChange={ozetDegistir} />}

      <SectionLabel text={`YAYINDA · ${live.length}`} />
      {list && live.length === 0 && <Hint text="Şu an yayında hikâye yok." />}
      {live.map((story) => (
        <ModeratedStory key={story.id} story={story} onRemove={() => remove(story)} />
      ))}

      <ChamberStoryForm publish={(body) => changeStory((token) => adminHikayeEkle(token, body))} />
    </StoryCard>
  );
}

const styles = StyleSheet.create({
  title: { marginBottom: 6, fontFamily: serif, fontSize: 20, fontWeight: '700' },
  error: { marginTop: 8, fontSize: 12.5, lineHeight: 18 },
});
