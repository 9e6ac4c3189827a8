import type { Ground } from '../base/ground';
import { Table } from '../base/table';

/** A message to the chamber, as it was written. */
interface Inquiry {
  id: number;
  name: string;
  phone?: string;
  email?: string;
  message: string;
  createdAt: string;
  read: boolean;
}

type Demo = [hoursAgo: number, Omit<Inquiry, 'id' | 'createdAt'>];

const SENDERS = ['Ayla Tunçer', 'Murat Özkaya', 'Gülşen Ilıcalı', 'Cemil Bağcı', 'Şule Erdemli'];
const QUESTIONS = [
  'Eski tarihli çeyrekle yenisi aynı fiyattan mı alınıyor?',
  'Bileziğimin ayarını odada ölçtürebilir miyim?',
  'Kapanış fiyatları saat kaçta belli oluyor?',
  'İşçilik bedeli neye göre hesaplanıyor?',
];

const OLD = Array.from(
  { length: 30 },
  (_, i): Demo => [
    (80 - 2 * i) * 24 + i,
    { name: SENDERS[i % SENDERS.length] ?? '', message: QUESTIONS[i % QUESTIONS.length] ?? '', read: true },
  ],
);

const deletion = (member: string) =>
  `HESAP SİLME TALEBİ — Üye No: ${member}. Mobil uygulama üzerinden hesap ve verilerin kalıcı silinmesi talep edildi.`;

const DEMO: Demo[] = [
  ...OLD,
  [
    18 * 24,
    {
      name: 'Kehribar Gümüş Evi',
      message: deletion('22 (Kehribar Gümüş Evi)'),
      read: true,
    },
  ],
  // Forged: the number is another shop's.
  [
    9 * 24,
    { name: 'Parlak Takı', phone: '0555 000 20 09', message: deletion('3 (Parlak Takı)'), read: true },
  ],
  [6 * 24, { name: 'Kuyumcu', message: deletion('? (?)'), read: true }],
  [
    100,
    {
      name: 'Nermin Aksoylu',
      email: 'nermin@posta.example',
      message: 'Fiyatları her sabah buradan izliyorum, teşekkürler.',
      read: true,
    },
  ],
  [
    27,
    {
      name: 'Kaya & Oğulları',
      phone: '0555 000 20 01',
      message: 'Oda\'ya üye olmak istiyoruz. "Premium" paketin bedeli nedir?',
      read: false,
    },
  ],
  [
    3,
    {
      name: 'Selim Dağlı',
      phone: '0555 000 20 02',
      email: 'selim@posta.example',
      message: 'Bayramda çarşıdaki kuyumcular açık olacak mı?',
      read: false,
    },
  ],
];

export class Inbox {
  /** Oldest first. */
  readonly inquiries = new Table<Inquiry>();

  constructor({ now }: Ground) {
    for (const [hoursAgo, inquiry] of DEMO)
      this.inquiries.add({ ...inquiry, createdAt: new Date(now() - hoursAgo * 3_600_000).toISOString() });
  }
}
