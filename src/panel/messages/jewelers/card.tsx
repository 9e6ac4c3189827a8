import { useState } from 'react';
import { View } from 'react-native';
import {
  createJewelerAnnouncement,
  getAdminAnnouncements,
  setAnnouncementActive,
} from '@/core/api/admin/messages';
import type { DuyuruKaydi } from '@/core/tv/band';
import { bildir, onayBekle } from '@/panel/kit/dialogs';
import { panelStyles } from '@/panel/kit/styles';
import { Muted, PanelText, TextLink } from '@/panel/kit/text';
import { useApp } from '@/shell/state/use-app';
import { Card } from '@/ui/card';
import { Button } from '@/ui/controls/button';
import { Chip } from '@/ui/controls/chip';
import { Field } from '@/ui/controls/field';
import { useIslemKilidi } from '@/ui/controls/use-action-lock';
import { yapVeYenile } from '../act';
import { Detail, ListeBasligi, ListeDurumu, Satir } from '../pieces';
import { duyuruBasligi } from '../records';
import { useListe } from '../use-list';
import { ayrinti, DUYURU_TURLERI, sonKuyumcuDuyurulari } from './rules';

const EMPTY = { title: '', content: '', annType: 'bilgi' as 'bilgi' | 'uyari' };

export function KuyumcuDuyuruKarti() {
  const { adminToken } = useApp();
  const { value, error, yenile } = useListe(adminToken, getAdminAnnouncements);
  const yayin = useIslemKilidi();
  const degisim = useIslemKilidi();
  const [taslak, setTaslak] = useState(EMPTY);
  const [degisen, setDegisen] = useState<DuyuruKaydi | null>(null);
  const rows = value && sonKuyumcuDuyurulari(value);

  const yayinla = () =>
    yayin.calistir(async () => {
      const title = taslak.title.trim();
      const content = taslak.content.trim();
      if (!title || !content) return bildir('Eksik', 'Başlık ve duyuru metni gerekli.');
      const soru = `"${title}" giriş yapan kuyumcuların panelinde görünecek. Herkese açık sitede ve uygulamanın müşteri ekranlarında görünmez.`;
      if (!adminToken || !(await onayBekle('Kuyumculara duyurulsun mu?', soru, 'Yayınla'))) return;
      if (!(await yapVeYenile(createJewelerAnnouncement(adminToken, { ...taslak, title, content }), yenile)))
        return;
      setTaslak(EMPTY);
      bildir('Yayınlandı', 'Duyuru kuyumcu panellerinde görünüyor.');
    });

  const yayinDegistir = (kayit: DuyuruKaydi) =>
    degisim.calistir(async () => {
      if (!adminToken) return;
      const active = kayit.active !== true;
      const soru = `"${duyuruBasligi(kayit)}" kuyumcu panellerinden kalkar. İstersen sonra yeniden yayınlayabilirsin.`;
      if (!active && !(await onayBekle('Yayından kaldırılsın mı?', soru, 'Kaldır', true))) return;
      setDegisen(kayit);
      await yapVeYenile(setAnnouncementActive(adminToken, kayit.id ?? '', active), yenile);
      setDegisen(null);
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
            disabled={yayin.mesgul}
            onPress={() => setTaslak({ ...taslak, annType: k })}
          />
        ))}
      </View>
      <Field
        label="Başlık"
        placeholder="Başlık (örn. Oda toplantısı)"
        maxLength={120}
        editable={!yayin.mesgul}
        value={taslak.title}
        onChangeText={(title) => setTaslak({ ...taslak, title })}
      />
      <Field
        multiline
        label="Metin"
        placeholder="Duyuru metni…"
        maxLength={2000}
        editable={!yayin.mesgul}
        value={taslak.content}
        onChangeText={(content) => setTaslak({ ...taslak, content })}
      />
      <Button label="Kuyumculara Yayınla" busy={yayin.mesgul} busyLabel="Yayınlanıyor…" onPress={yayinla} />
      <ListeBasligi baslik="Son kuyumcu duyuruları" yenile={yenile} />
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
                busy={degisen !== null && degisen.id === kayit.id}
                disabled={degisim.mesgul}
                onPress={() => yayinDegistir(kayit)}
              />
            }
          >
            <PanelText numberOfLines={1} tone={yayinda ? 'ink' : 'inkFaint'} style={panelStyles.rowTitle}>
              {duyuruBasligi(kayit)}
            </PanelText>
            <Detail>{ayrinti(kayit)}</Detail>
          </Satir>
        );
      })}
    </Card>
  );
}
