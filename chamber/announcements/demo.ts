import { DAY_MS, trTakvimGunu } from '@/core/base/clock';
import type { NewAnnouncement } from './record';

/** Oldest first. */
export function demoAnnouncements(now: number): NewAnnouncement[] {
  const daysAgo = (days: number) => new Date(now - days * DAY_MS).toISOString();
  const day = (offset: number) => trTakvimGunu(now + offset * DAY_MS);
  const forAll = (age: number, title: string, content: string, last: number, more = {}): NewAnnouncement => ({
    title,
    content,
    audience: 'public',
    displayType: 'list',
    createdAt: daysAgo(age),
    endDate: day(last),
    ...more,
  });
  return [
    {
      title: 'Aidat ödemelerinde son hafta',
      content: 'Yıllık aidatınızı oda veznesine ya da banka hesabımıza yatırabilirsiniz.',
      createdAt: daysAgo(40),
      endDate: trTakvimGunu(now - 30 * DAY_MS),
    },
    {
      title: 'Terazi muayeneleri başlıyor',
      content:
        'Hassas terazilerin periyodik muayenesi için başvurular açıldı. Başvuru formunu oda sekreterliğinden alabilirsiniz; damgası geçmiş teraziyle satış yapılamaz.',
      createdAt: daysAgo(12),
    },
    {
      title: 'Ayar & damga semineri',
      content:
        'Oda salonundaki "Ayar tespiti" seminerine çalışanlarınızla birlikte katılabilirsiniz. Kayıt için Saathane\'deki büromuza uğrayın.',
      audience: 'all',
      createdAt: daysAgo(5),
      endDate: trTakvimGunu(now + 20 * DAY_MS),
    },
    {
      title: 'Sahte çeyrek altına dikkat',
      content:
        'Çarşıda düşük ayarlı çeyrek altın bozdurulmak istendiği bildirildi. Alımda ağırlığı ve kenar tırtıllarını mutlaka kontrol edin; şüpheli durumda odayı arayın.',
      annType: 'uyari',
      createdAt: daysAgo(1),
    },
    forAll(
      1,
      'Çarşıda elektrik kesintisi',
      'Bakım nedeniyle 14:00–16:00 arasında elektrik verilemeyecek.',
      -1,
    ),
    forAll(0.9, 'Faturanızı isteyin', 'Her alışverişte ayarı ve gramı yazan belgenizi alın.', 30),
    forAll(0.8, 'Ücretsiz ayar kontrolü', 'Takılarınızın ayarını odamızda ölçtürebilirsiniz.', 13),
    forAll(0.7, 'Sadekârlık kursu', 'Yeni dönem kayıtları oda sekreterliğinde.', 20),
    forAll(0.6, 'Takı fuarı', 'Üyelerimizin el işleri Saathane meydanında sergilenecek.', 12, {
      startDate: day(5),
    }),
    forAll(0.5, 'Vezne saatleri', 'Oda veznesi hafta içi 09:00–16:30 arasında açıktır.', 6),
    forAll(0.3, 'Yeni alyans modelleri', 'Işıklar Kuyumculuk vitrininde.', 6, {
      kanal: 'tv',
      olusturan: 1,
      startDate: day(0),
    }),
    forAll(0.2, 'Sayım günü', 'Fiyatlar 10:00’da açılacak.', 3, {
      kanal: 'tv',
      olusturan: 17,
      startDate: day(2),
    }),
  ];
}
