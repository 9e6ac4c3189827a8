import { trTakvimGunu } from '@/core/base/clock';
import type { NewAnnouncement } from './record';

const DAY_MS = 86_400_000;

/** Oldest first. */
export function demoAnnouncements(now: number): NewAnnouncement[] {
  const daysAgo = (days: number) => new Date(now - days * DAY_MS).toISOString();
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
  ];
}
