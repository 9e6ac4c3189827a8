import { View } from 'react-native';
import type { DuyuruKaydi } from '@/core/announcements/record';
import {
  createJewelerAnnouncement,
  getAdminAnnouncements,
  setAnnouncementActive,
} from '@/core/api/admin/messages';
import { liveList } from '@/panel/kit/changes/live-list';
import { alone, useRunning } from '@/panel/kit/changes/running';
import { bildir, onayBekle } from '@/panel/kit/dialogs';
import { panelStyles } from '@/panel/kit/styles';
import { Muted, PanelText, TextLink } from '@/panel/kit/text';
import { useApp } from '@/shell/state/use-app';
import { Card } from '@/ui/card';
import { Button } from '@/ui/controls/button';
import { Chip } from '@/ui/controls/chip';
import { Field } from '@/ui/controls/field';
import { useAdminName, useKept } from '../kept';
import { Detail, ListeBasligi, ListeDurumu, Satir } from '../pieces';
import { duyuruBasligi, geldiMi } from '../records';
import { ayrinti, bittiMi, DUYURU_TURLERI, sonKuyumcuDuyurulari } from './rules';

const EMPTY = { title: '', content: '', annType: 'bilgi' as 'bilgi' | 'uyari' };

const duyurular = liveList(getAdminAnnouncements);

export function KuyumcuDuyuruKarti() {
  const { adminToken } = useApp();
  const { value, error, reload } = duyurular.useList(adminToken);
  const name = useAdminName('kuyumcu duyurusu');
  const change = `${name} değişimi`;
  const running = useRunning();
  const sending = name in running;
  const [taslak, setTaslak] = useKept(name, EMPTY);
  const rows = value && sonKuyumcuDuyurulari(value);

  const yayinla = () =>
    alone({ [name]: true }, async () => {
      const title = taslak.title.trim();
      const content = taslak.content.trim();
      if (!title || !content) return bildir('Eksik', 'Başlık ve duyuru metni gerekli.');
      const soru = `"${title}" giriş yapan kuyumcuların panelinde görünecek. Herkese açık sitede ve uygulamanın müşteri ekranlarında görünmez.`;
      if (!adminToken || !(await onayBekle('Kuyumculara duyurulsun mu?', soru, 'Yayınla'))) return;
      const duyuru = { ...taslak, title, content };
      const published = await duyurular.change(
        adminToken,
        () => createJewelerAnnouncement(adminToken, duyuru),
        value && ((now) => geldiMi(value, now, { ...duyuru, audience: 'jeweler' })),
      );
      if (!published) return;
      setTaslak(EMPTY);
      bildir('Yayınlandı', 'Duyuru kuyumcu panellerinde görünüyor.');
    });

  const yayinDegistir = (kayit: DuyuruKaydi) =>
    alone({ [change]: kayit.id }, async () => {
      if (!adminToken) return;
      const active = kayit.active !== true;
      const soru = `"${duyuruBasligi(kayit)}" kuyumcu panellerinden kalkar. İstersen sonra yeniden yayınlayabilirsin.`;
      if (!active && !(await onayBekle('Yayından kaldırılsın mı?', soru, 'Kaldır', true))) return;
      await duyurular.change(
        adminToken,
        () => setAnnouncementActive(adminToken, kayit.id ?? '', active),
        (now) => now.some(({ id, ...each }) => id === kayit.id && (each.active === true) === active),
      );
    });

  return (
    <Card title="📌 Kuyumculara Duyuru">
      <Muted>
        Yalnız giriş yapan kuyumcular görür: kuyumcu panelinin ilk sayfasında, Duyurular kartında. Herkese
        açık sitede görünmez. Telefona anlık bildirim gitmez; kuyumcu duyuruyu uygulamada paneli açınca görür.
      </Muted>
      <View role="radiogroup" aria-label="Tür" style={panelStyles.wrap}>
        {DUYURU_TURLERI.map(({ k, ad }) => (
          <Chip
            key={k}
            role="radio"
            label={ad}
            selected={taslak.annType === k}
            tone={k === 'uyari' ? 'down' : 'accent'}
            disabled={sending}
            onPress={() => setTaslak({ ...taslak, annType: k })}
          />
        ))}
      </View>
      <Field
        label="Başlık"
        placeholder="Başlık (örn. Oda toplantısı)"
        maxLength={120}
        editable={!sending}
        value={taslak.title}
        onChangeText={(title) => setTaslak({ ...taslak, title })}
      />
      <Field
        multiline
        label="Metin"
        placeholder="Duyuru metni…"
        maxLength={2000}
        editable={!sending}
        value={taslak.content}
        onChangeText={(content) => setTaslak({ ...taslak, content })}
      />
      <Button label="Kuyumculara Yayınla" busy={sending} busyLabel="Yayınlanıyor…" onPress={yayinla} />
      <ListeBasligi baslik="Son kuyumcu duyuruları" yenile={reload} />
      <ListeDurumu rows={rows} error={error} bos="Henüz kuyumculara duyuru yok." />
      {rows?.map((kayit) => {
        const yayinda = kayit.active === true;
        return (
          <Satir
            key={kayit.id}
            control={
              <TextLink
                label={yayinda ? 'Kaldır' : 'Yayınla'}
                spoken={`${duyuruBasligi(kayit)}: ${yayinda ? 'Kaldır' : 'Yayınla'}`}
                tone={yayinda ? 'down' : 'accent'}
                busy={change in running && running[change] === kayit.id}
                disabled={change in running}
                onPress={() => yayinDegistir(kayit)}
              />
            }
          >
            <PanelText
              numberOfLines={1}
              tone={yayinda && !bittiMi(kayit) ? 'ink' : 'inkFaint'}
              style={panelStyles.rowTitle}
            >
              {duyuruBasligi(kayit)}
            </PanelText>
            <Detail>{ayrinti(kayit)}</Detail>
          </Satir>
        );
      })}
    </Card>
  );
}
