import { gizliHesapMi } from '@/core/api/admin/accounts';
import { yetkilerOku } from '@/core/api/jeweler';
import type { KuyumcuYetkileri } from '@/core/api/records';
import { kayitOzeti } from '@/core/bill/closed-spreads';
import { YETKI_ADLARI } from '@/panel/access/permissions';
import { kisaZaman } from '@/panel/kit/dates';
import { onayIste } from '@/panel/kit/dialogs';
import { Note, Section } from '@/panel/kit/pieces';
import { SwitchRow } from '@/ui/controls/switch-row';
import type { UyeProps } from '../changes';
import type { Takipci } from '../order/followers';
import { useChanges } from '../use-admin';
import { TakipSiraDisiSatiri, useTakipSatiriGorunur } from './follower-row';
import { YETKI_SATIRLARI } from './permission-texts';

/** No switch here moves by itself: each shows the record, as last read. */
export function KuyumcuYetkileriBolumu({ j, islem, takipci }: UyeProps & { takipci: Takipci }) {
  const { write, changing } = useChanges({ j, islem });
  const takipSatiri = useTakipSatiriGorunur(j, takipci);
  const yetkiler = yetkilerOku(j.yetkiler);
  const gizli = gizliHesapMi(j);

  /** Granting asks; revoking does not. */
  function yetkiDegistir(key: keyof KuyumcuYetkileri, ad: string, acik: boolean, onay: string) {
    const send = () =>
      write(`→ ${ad} yetkisi ${acik ? 'açıldı' : 'kapatıldı'}`, { yetkiler: { [key]: acik } });
    if (acik) onayIste(`${ad} yetkisi açılsın mı?`, onay, 'Aç', send);
    else void send();
  }

  function hesapTuruDegistir(yonetim: boolean) {
    if (yonetim)
      onayIste(
        'Yönetim hesabına çevrilsin mi?',
        `"${j.name}" kuyumcu sayılmaz: rehberde, sitede, mağaza sayfasında, hikâyelerde ve kampanyada hiç görünmez; kuyumculara özel duyuruları ve bildirimleri almaz. Kuyumcu girişiyle panele girer; panel doğrudan yetkili ekrana açılır. (Süren bir kampanyanın ödülünü veriyorsa çevrilemez.)`,
        'Çevir',
        () => write('→ yönetim hesabına çevrildi', { rehberdeGizli: true }),
      );
    else
      onayIste(
        'Kuyumcu hesabına dönsün mü?',
        `"${j.name}" yeniden kuyumcu sayılır ve PASİF olarak döner (rehberde görünmez). Rehberde görünmesi için ardından kartındaki "Rehberde görünür" anahtarını aç. Yetkileri olduğu gibi kalır.`,
        'Pasif olarak döndür',
        () => write('→ kuyumcu hesabına döndü (pasif)', { rehberdeGizli: false, active: false }),
      );
  }

  return (
    <>
      <Section title="YETKİLER">
        <Note tone="inkFaint">
          Ana hesapta geçerlidir. Döviz kurları ve kapalı saat fiyatı iznini kuyumcu dilerse çalışanına da
          verir (Hesap › Çalışan Hesapları); altın fiyatları ve TV duyurusu yalnız ana hesapta. Her
          açma/kapama işlem günlüğüne düşer.
        </Note>
        {YETKI_SATIRLARI.filter(({ key }) => key !== 'kapaliMakas' || !gizli || yetkiler.kapaliMakas).map(
          ({ key, baslik, aciklama, onay }) => (
            <SwitchRow
              key={key}
              label={baslik}
              detail={aciklama}
              value={yetkiler[key]}
              busy={changing(key)}
              onChange={(acik) => yetkiDegistir(key, YETKI_ADLARI[key], acik, onay(j.name ?? ''))}
            />
          ),
        )}
      </Section>
      {!gizli && <ClosedHours ayar={j.kapaliMakas} yetkili={yetkiler.kapaliMakas} />}
      {takipSatiri && (
        <Section title="REHBER SIRASI">
          <TakipSiraDisiSatiri j={j} islem={islem} takipci={takipci} />
        </Section>
      )}
      <Section title="HESAP TÜRÜ">
        <SwitchRow
          label="Yönetim hesabı, kuyumcu değil"
          title="Yönetim hesabı (kuyumcu değil)"
          detail="Rehberde, sitede, hikâye ve kampanyada hiç görünmez; kuyumculara özel duyuruları almaz. Kuyumcu girişiyle panele girer, panel doğrudan yetkili ekrana açılır."
          value={gizli}
          busy={changing('rehberdeGizli')}
          onChange={hesapTuruDegistir}
        />
      </Section>
    </>
  );
}

function ClosedHours({ ayar, yetkili }: { ayar: unknown; yetkili: boolean }) {
  const ozet = kayitOzeti(ayar);
  if (!ozet) return null;
  const durum = ozet.acik ? `Açık${yetkili ? '' : ' (yetki kapalı — uygulanmıyor)'}` : 'Kapalı';
  const zaman = kisaZaman(ozet.zaman);
  return (
    <Section title="KAPALI SAAT FİYATI (KUYUMCUNUN AYARI)">
      <Note bold tone={ozet.acik && yetkili ? 'ink' : 'inkDim'}>{`${durum} · ${ozet.metin}`}</Note>
      <Note>
        {
          "Oda yayını kapalıyken kuyumcunun kendi TV panosu ve Hızlı Hesap'ı Oda kapanışına bu makası ekler (en çok %5, yalnız açma yönü); genel fiyat tablosu etkilenmez. Yalnız kuyumcu değiştirir; her değişiklik işlem günlüğünde."
        }
        {!yetkili && ' Yetki kapalıyken ayar saklanır ama uygulanmaz; yetki açılınca aynen döner.'}
        {zaman !== null && ` Son değişiklik: ${zaman}${ozet.kim ? ` · ${ozet.kim}` : ''}.`}
      </Note>
    </Section>
  );
}
