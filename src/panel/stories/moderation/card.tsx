import { StyleSheet, View } from 'react-native';
import { adminHikayeKarar, adminHikayeSil } from '@/core/api/admin/stories';
import type { ListedStory } from '@/core/stories/lists';
import { Muted } from '@/panel/kit/text';
import { useApp } from '@/shell/state/use-app';
import { Card } from '@/ui/card';
import { Caption } from '@/ui/text/caption';
import { errorText } from '../dialogs';
import { ChamberStoryForm } from './form';
import { ModeratedStory, SummarySection } from './rows';
import { useModeration } from './use-moderation';

/** The admin's card: what is live and what is suspended, the day's summary, and the chamber's own stories. */
export function HikayeYonetimKarti() {
  const { adminToken } = useApp();
  const { list, error, changeStory, publish, ozetDegistir, summaryBusy } = useModeration(adminToken);
  const suspended = list?.hikayeler.filter(({ durum }) => durum === 'askida') ?? [];
  const live = list?.hikayeler.filter(({ durum }) => durum === 'yayinda') ?? [];

  const story = (each: ListedStory) => (
    <ModeratedStory
      key={each.id}
      story={each}
      onRemove={() =>
        changeStory(
          (token) => adminHikayeSil(token, each.id),
          (now) => !now.hikayeler.some(({ id, durum }) => id === each.id && durum === each.durum),
        )
      }
      onRestore={() =>
        changeStory(
          (token) => adminHikayeKarar(token, each.id, true),
          (now) => now.hikayeler.some(({ id, durum }) => id === each.id && durum === 'yayinda'),
        )
      }
    />
  );

  return (
    <Card title="Hikâyeler">
      <Muted>
        Üye kuyumcuların hikâyeleri (paketindeki günlük hak kadar — Paket ayarları) onaysız yayına girer, 24
        saat kalır. Uygunsuz bir hikâyeyi buradan "Kaldır" ile yayından indirebilirsin.
      </Muted>
      {error && (
        <Muted role="alert" tone="down">
          {errorText(error)}
        </Muted>
      )}

      {suspended.length > 0 && (
        <View>
          <Caption role="heading" tone="down" style={styles.caption}>
            {`ŞİKÂYETLE KALDIRILANLAR · ${suspended.length}`}
          </Caption>
          {suspended.map(story)}
        </View>
      )}

      {list?.ozet && <SummarySection ozet={list.ozet} busy={summaryBusy} onChange={ozetDegistir} />}

      <View>
        <Caption role="heading" style={styles.caption}>{`YAYINDA · ${live.length}`}</Caption>
        {list && live.length === 0 && <Muted>Şu an yayında hikâye yok.</Muted>}
        {live.map(story)}
      </View>

      <ChamberStoryForm publish={publish} />
    </Card>
  );
}

const styles = StyleSheet.create({ caption: { marginBottom: 6 } });
