import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getAdminJewelers } from '@/core/api/admin/accounts';
import {
  bildirimZamanla,
  herkeseBildirimGonder,
  type ZamanliBildirim,
  zamanliBildirimIptal,
  zamanliBildirimler,
} from '@/core/api/admin/operations';
import { yanitBelirsizMi } from '@/core/api/client';
import { tarihSaat } from '@/panel/kit/dates';
import { bildir, olmadi, onayBekle } from '@/panel/kit/dialogs';
import { panelStyles } from '@/panel/kit/styles';
import { Muted, PanelText, TextLink } from '@/panel/kit/text';
import { DIGITS_AND_DOTS } from '@/platform/screen/keyboards';
import { useApp } from '@/shell/state/use-app';
import { Card } from '@/ui/card';
import { Button } from '@/ui/controls/button';
import { Chip, Choices } from '@/ui/controls/chip';
import { Field } from '@/ui/controls/field';
import { useIslemKilidi } from '@/ui/controls/use-action-lock';
import { Caption } from '@/ui/text/caption';
import { useLoad } from '@/ui/use-load';
import { yapVeYenile } from '../act';
import { BILDIRIM_BELIRSIZ } from '../outcome';
import { Detail, ListeBasligi, Satir } from '../pieces';
import { useListe } from '../use-list';
import { BILDIRIM_SABLONLARI, type Hedef, hedefAdi, hedefOlabilir, zamanCoz } from './rules';
import { HedefSecici } from './target-picker';

const EMPTY = { baslik: '', metin: '', tarih: '', saat: '' };

async function bekleyenler(token: string) {
  const { liste } = await zamanliBildirimler(token);
  return Array.isArray(liste) ? liste : [];
}

export function BildirimGonderKarti() {
  const { adminToken, products } = useApp();
  const kuyumcular = useLoad(adminToken, getAdminJewelers).value?.filter(hedefOlabilir) ?? [];
  const { value: bekleyen = [], yenile } = useListe(adminToken, bekleyenler);
  const { mesgul, calistir } = useIslemKilidi();
  const iptal = useIslemKilidi();
  const [iptalEdilen, setIptalEdilen] = useState<ZamanliBildirim['id'] | null>(null);
  const [form, setForm] = useState(EMPTY);
  const [mod, setMod] = useState<'hemen' | 'zamanla'>('hemen');
  const [hedef, setHedef] = useState<Hedef | null>(null);

  const degis = (change: Partial<typeof EMPTY>) => setForm((current) => ({ ...current, ...change }));
  const field = (name: keyof typeof EMPTY) => ({
    editable: !mesgul,
    value: form[name],
    onChangeText: (text: string) => degis({ [name]: text }),
  });

  async function hemen(token: string, title: string, body: string) {
    const soru = `"${title}" başlıklı bildirim TÜM telefonlara anında gidecek. Bu işlem geri alınamaz.`;
    if (!(await onayBekle('Herkese gönderilsin mi?', soru, 'Gönder', true))) return;
    await herkeseBildirimGonder(token, title, body, hedef?.yol).then(
      () => {
        degis({ baslik: '', metin: '' });
        bildir('Gönderildi', 'Bildirim tüm cihazlara iletildi.');
      },
      (error) => (yanitBelirsizMi(error) ? bildir('Olmadı', BILDIRIM_BELIRSIZ) : olmadi(error)),
    );
  }

  async function zamanla(token: string, title: string, body: string) {
    const zaman = zamanCoz(form.tarih, form.saat);
    if (zaman === null)
      return bildir(
        'Tarih hatalı',
        'Tarihi GG.AA.YYYY, saati SS:DD biçiminde girin (örn. 29.10.2026 ve 09:00).',
      );
    if (zaman < Date.now() + 60_000) return bildir('Geçmiş zaman', 'Zaman en az 1 dakika sonrası olmalı.');
    if (!(await yapVeYenile(bildirimZamanla(token, title, body, zaman, hedef?.yol), yenile))) return;
    setForm(EMPTY);
    bildir('Zamanlandı', `Bildirim ${tarihSaat(zaman, { seconds: true })} için kuruldu.`);
  }

  const gonder = () =>
    calistir(async () => {
      const title = form.baslik.trim();
      const body = form.metin.trim();
      if (!title || !body) return bildir('Eksik', 'Başlık ve mesaj metni gerekli.');
      if (adminToken) await (mod === 'hemen' ? hemen : zamanla)(adminToken, title, body);
    });

  const iptalEt = ({ id, title }: ZamanliBildirim) =>
    iptal.calistir(async () => {
      const soru = `"${title}" zamanlanmış bildirimi silinecek.`;
      if (!adminToken || !(await onayBekle('İptal edilsin mi?', soru, 'İptal Et', true))) return;
      setIptalEdilen(id);
      await yapVeYenile(zamanliBildirimIptal(adminToken, id), yenile);
      setIptalEdilen(null);
    });

  return (
    <Card title="📣 Herkese Bildirim Gönder">
      <Muted>
        Bildirimlere kapatmamış tüm telefonlara anlık bildirim yollar. Uygulamada bir yere kaydedilmez; yalnız
        bildirim olarak düşer.
      </Muted>
      <Caption>HAZIR METİNLER</Caption>
      <View style={panelStyles.wrap}>
        {BILDIRIM_SABLONLARI.map(({ ad, baslik, metin }) => (
          <Chip key={ad} label={ad} disabled={mesgul} onPress={() => degis({ baslik, metin })} />
        ))}
      </View>
      <Caption>DOKUNULUNCA NEREYE GİTSİN</Caption>
      <HedefSecici hedef={hedef} kuyumcular={kuyumcular} disabled={mesgul} onChange={setHedef} />
      <Field
        label="Başlık"
        placeholder="Başlık (örn. Bayram kutlaması)"
        maxLength={80}
        {...field('baslik')}
      />
      <Field multiline label="Mesaj" placeholder="Mesaj metni…" maxLength={300} {...field('metin')} />
      <Choices
        label="Ne zaman"
        options={[
          { key: 'hemen', label: 'Hemen Gönder' },
          { key: 'zamanla', label: '⏰ Zamanla' },
        ]}
        value={mod}
        disabled={mesgul}
        onChange={setMod}
      />
      {mod === 'zamanla' && (
        <View style={styles.moment}>
          <Field
            label="Tarih"
            placeholder="Tarih (GG.AA.YYYY)"
            keyboardType={DIGITS_AND_DOTS}
            {...field('tarih')}
            style={styles.date}
          />
          <Field
            label="Saat"
            placeholder="Saat (SS:DD)"
            keyboardType={DIGITS_AND_DOTS}
            {...field('saat')}
            style={styles.time}
          />
        </View>
      )}
      <Button
        label={mod === 'zamanla' ? 'Bildirimi Zamanla' : 'Herkese Gönder'}
        busy={mesgul}
        busyLabel="İşleniyor…"
        onPress={gonder}
      />
      {bekleyen.length > 0 && <ListeBasligi baslik="⏳ Bekleyen zamanlanmış bildirimler" />}
      {bekleyen.map((push) => (
        <Satir
          key={push.id}
          control={
            <TextLink
              label="İptal"
              spoken={`${push.title}: İptal`}
              tone="down"
              busy={iptalEdilen === push.id}
              disabled={iptal.mesgul}
              onPress={() => iptalEt(push)}
            />
          }
        >
          <PanelText style={panelStyles.rowTitle}>{push.title}</PanelText>
          <Detail>
            {tarihSaat(push.zaman)}
            {!!push.yol && ` · → ${hedefAdi(push.yol, products, kuyumcular)}`}
            {push.kitle === 'kuyumcu' && ' · yalnız kuyumcular'}
          </Detail>
        </Satir>
      ))}
    </Card>
  );
}

const styles = StyleSheet.create({
  moment: { flexDirection: 'row', gap: 10 },
  date: { flex: 3 },
  time: { flex: 2 },
});
