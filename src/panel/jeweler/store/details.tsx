import { useState } from 'react';
import { getMe } from '@/core/api/jeweler';
import type { PanelHesapBilgisi } from '@/core/api/records';
import { TEL_ORNEK, telCepMi, telGecerliMi, telMaske } from '@/core/text/phone';
import { bildir, olmadi } from '@/panel/kit/dialogs';
import { Section } from '@/panel/kit/pieces';
import { Muted } from '@/panel/kit/text';
import { showAlert } from '@/platform/alert';
import { useApp } from '@/shell/state/use-app';
import { Card } from '@/ui/card';
import { Button } from '@/ui/controls/button';
import { Field } from '@/ui/controls/field';
import { useIslemKilidi } from '@/ui/controls/use-action-lock';
import { useLoad } from '@/ui/use-load';
import { GeciciKapanis } from './closure';
import { kayitHazirla, type MagazaTaslagi, taslakOku, telefonlar } from './draft';
import { HoursEditor } from './hours';
import { LogoPicker } from './logo';
import { PositionPicker } from './position';
import { useProfileWrite } from './use-write';

/** The shop's entry in the directory. Logo, position and closure are saved by themselves; the button saves the rest. */
export function MagazaBilgileri() {
  const { jewelerToken } = useApp();
  const write = useProfileWrite();
  const { value: me, loading, reload } = useLoad(jewelerToken, getMe);
  const [taslak, setTaslak] = useState(() => taslakOku({}));
  const [source, setSource] = useState<PanelHesapBilgisi>();
  const { mesgul, calistir } = useIslemKilidi();
  if (me && me !== source) {
    setSource(me);
    setTaslak(taslakOku(me));
  }
  const change = (fields: Partial<MagazaTaslagi>) => setTaslak((current) => ({ ...current, ...fields }));

  function kaydet() {
    const kayit = kayitHazirla(taslak);
    if (!kayit.ok) return bildir(kayit.baslik, kayit.ileti);
    const { body, hafta, geceler } = kayit;
    change({ hafta });
    const send = () =>
      calistir(() =>
        write(body).then(() => {
          change(telefonlar(body));
          bildir('Kaydedildi', 'İşletme bilgilerin güncellendi; rehbere anında yansır.');
        }, olmadi),
      );
    if (geceler.length === 0) return send();
    showAlert(
      'Gece yarısını aşıyor',
      `Kapanış saati açılıştan önce:\n${geceler.join('\n')}\n\nMüşteriye gece boyunca açık görünürsün. Emin misin?`,
      [
        { text: 'Düzelt', style: 'cancel' },
        { text: 'Evet, kaydet', onPress: send },
      ],
    );
  }

  return (
    <Card title="İşletme Bilgilerim">
      <LogoPicker stored={taslak.logo} />
      <Section title="İLETİŞİM">
        <Field
          label="TELEFON"
          placeholder={`Telefon (örn. ${TEL_ORNEK})`}
          keyboardType="phone-pad"
          autoComplete="tel"
          value={taslak.phone}
          onChangeText={(text) => change({ phone: telMaske(text) })}
        />
        <Field
          label="WHATSAPP"
          placeholder="WhatsApp cep numarası (boşsa telefon kullanılır)"
          keyboardType="phone-pad"
          value={taslak.whatsapp}
          onChangeText={(text) => change({ whatsapp: telMaske(text) })}
        />
        {!taslak.whatsapp.trim() && telGecerliMi(taslak.phone) && !telCepMi(taslak.phone) && (
          <Muted tone="goldDim">
            Telefonun sabit hat: WhatsApp düğmesinin görünmesi için WhatsApp cep numaranı gir.
          </Muted>
        )}
        <Field
          label="ADRES"
          placeholder="Adres (örn. Gazi Cad. No:12)"
          value={taslak.address}
          onChangeText={(address) => change({ address })}
        />
      </Section>
      <Section title="KONUM">
        <PositionPicker stored={taslak.konum} />
      </Section>
      <Section title="ÇALIŞMA SAATLERİ">
        <HoursEditor hafta={taslak.hafta} gunGun={taslak.gunGun} kapanis={taslak.kapanis} onChange={change} />
      </Section>
      <Section title="GEÇİCİ KAPANIŞ">
        <GeciciKapanis
          token={jewelerToken ?? ''}
          deger={taslak.kapanis}
          hazir={!!me}
          onChange={(kapanis) => change({ kapanis })}
        />
      </Section>
      {taslak.webInstagram && (
        <Section title="İNTERNET">
          <Field
            label="WEB SİTESİ"
            placeholder="Web sitesi (örn. www.ornek.com)"
            autoCapitalize="none"
            keyboardType="url"
            value={taslak.website}
            onChangeText={(website) => change({ website })}
          />
          <Field
            label="INSTAGRAM"
            placeholder="Instagram kullanıcı adı (örn. ornek)"
            autoCapitalize="none"
            autoCorrect={false}
            value={taslak.instagram}
            onChangeText={(instagram) => change({ instagram })}
          />
        </Section>
      )}
      {me ? (
        <Button label="Bilgileri Kaydet" busy={mesgul} busyLabel="Kaydediliyor…" onPress={kaydet} />
      ) : (
        <Button
          label="Bilgiler okunamadı — tekrar dene"
          busy={loading}
          busyLabel="Bilgiler yükleniyor…"
          onPress={reload}
        />
      )}
    </Card>
  );
}
