import { useEffect, useState } from 'react';
import { TEL_ORNEK, telDuzelt } from '@/core/text/phone';
import { fixed } from '@/core/theme';
import { explained } from '@/panel/kit/changes/outcome';
import { Box, Heading } from '@/panel/kit/pieces';
import { Muted } from '@/panel/kit/text';
import { Card } from '@/ui/card';
import { Button } from '@/ui/controls/button';
import { Field } from '@/ui/controls/field';
import { SwitchRow } from '@/ui/controls/switch-row';
import { useIslemKilidi } from '@/ui/controls/use-action-lock';
import { listeFiyatYukle, useListeFiyat } from '../prices/store';
import { useAdmin } from '../use-admin';
import { BOS_FORM, type EklemeFormu } from './form';
import { PackageBox } from './package-box';
import { kuyumcuEkle } from './send';

const KUYUMCU = {
  baslik: 'Rehbere Kuyumcu Ekle',
  giris: `Yalnızca dükkân adı ve telefon yeter — adres, logo gibi detayları kuyumcu ilk girişinde kendisi tamamlar. Sistem kullanıcı adı ve şifreyi otomatik üretir; tek dokunuşla WhatsApp'tan gönderebilirsin. Yeni kuyumcu PASİF başlar ve rehberde görünmez; Üyelikler sekmesindeki "Rehberde görünür" anahtarı açılınca yayına girer.`,
  ad: 'Dükkân adı',
  doviz: '8 döviz kuru; kuyumcu dilerse çalışanına da izin verir',
  dugme: 'Kuyumcuyu Ekle',
  suruyor: 'Ekleniyor…',
};

const YONETIM: typeof KUYUMCU = {
  baslik: 'Yönetim Hesabı Aç',
  giris:
    'Kuyumcu olmayan yönetim hesabı (ör. döviz yöneticisi): rehberde, sitede, hikâye ve kampanyada hiç görünmez. Sistem kullanıcı adı ve şifreyi üretir; kişi kuyumcu girişiyle girer ve panel doğrudan yetkili ekrana açılır. Yetkileri sonra Üyelikler › kart › Yetkiler’den değiştirebilirsin.',
  ad: 'Hesap adı (yalnız panelde görünür)',
  doviz: '8 döviz kuru; fiyatlama biçimi (canlı / elle) sende kalır',
  dugme: 'Yönetim Hesabını Aç',
  suruyor: 'Açılıyor…',
};

const HESAP_BELIRSIZ =
  'Sunucudan yanıt gelmedi; hesap açılmış olabilir. Üyelikler sekmesinde ara: oradaysa kartındaki “Şifre” ile yeni şifre üret.';

/** Opens an account: a jeweler's, or one that only manages prices. */
export function KuyumcuEkleKarti() {
  const { token, superadminMi, superToken } = useAdmin();
  const [form, setForm] = useState(BOS_FORM);
  const { mesgul, calistir } = useIslemKilidi('new jeweler');
  const { cevap } = useListeFiyat(superToken);
  useEffect(() => {
    if (superToken) void listeFiyatYukle(superToken);
  }, [superToken]);

  const metin = form.yonetim ? YONETIM : KUYUMCU;
  const change = (fields: Partial<EklemeFormu>) => setForm((current) => ({ ...current, ...fields }));
  const send = () =>
    kuyumcuEkle(token, form, superadminMi, () => setForm(BOS_FORM)).catch(explained(HESAP_BELIRSIZ));

  return (
    <Card title={metin.baslik}>
      <Muted>{metin.giris}</Muted>
      <Field
        label={form.yonetim ? 'Hesap adı' : 'Dükkân adı'}
        placeholder={metin.ad}
        autoCapitalize="words"
        editable={!mesgul}
        value={form.ad}
        onChangeText={(ad) => change({ ad })}
      />
      <Field
        label="Telefon (WhatsApp için)"
        placeholder={`örn. ${TEL_ORNEK}`}
        aria-label={`Telefon (WhatsApp için, örn. ${TEL_ORNEK})`}
        editable={!mesgul}
        keyboardType="phone-pad"
        value={form.telefon}
        onChangeText={(text) => change({ telefon: telDuzelt(form.telefon, text) })}
      />
      {superadminMi && (
        <>
          {!form.yonetim && (
            <PackageBox disabled={mesgul} form={form} fiyatlar={cevap?.listeFiyat} change={change} />
          )}
          <Box>
            <Heading>Yetkiler</Heading>
            <SwitchRow
              label="Döviz kurlarını yönetir"
              detail={metin.doviz}
              value={form.doviz}
              disabled={mesgul}
              onChange={(doviz) => change({ doviz })}
            />
            <SwitchRow
              label="Altın fiyatlarını yönetir"
              detail="Altın fiyat kuralları; kaynak seçimi sende kalır"
              value={form.altinFiyat}
              disabled={mesgul}
              onChange={(altinFiyat) => change({ altinFiyat })}
            />
            {!form.yonetim && (
              <SwitchRow
                label="Kapalı saat fiyatı"
                detail="Oda yayını kapalıyken TV panosunda ve Hızlı Hesap'ta kendi fiyatını gösterebilir"
                value={form.kapaliMakas}
                disabled={mesgul}
                onChange={(kapaliMakas) => change({ kapaliMakas })}
              />
            )}
          </Box>
          <Box border={form.yonetim && fixed.gold}>
            <SwitchRow
              label="Yönetim hesabı, kuyumcu değil"
              title="Yönetim hesabı (kuyumcu değil)"
              detail="Rehberde ve hiçbir müşteri yüzeyinde görünmez; yalnız seçilen ekranları yönetir. Paket kullanılmaz."
              value={form.yonetim}
              disabled={mesgul}
              onChange={(yonetim) =>
                change({ yonetim, doviz: yonetim, altinFiyat: false, kapaliMakas: false })
              }
            />
          </Box>
        </>
      )}
      <Button label={metin.dugme} busy={mesgul} busyLabel={metin.suruyor} onPress={() => calistir(send)} />
    </Card>
  );
}
