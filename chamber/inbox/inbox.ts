import type { Ground } from '../base/ground';
import { Table } from '../base/table';

/** A message to the chamber, as it was written. */
export interface Inquiry {
  id: number;
  name: string;
  phone?: string;
  email?: string;
  message: string;
  createdAt: string;
  read: boolean;
}

const DEMO: [hoursAgo: number, Omit<Inquiry, 'id' | 'createdAt'>][] = [
  [
    18 * 24,
    {
      name: 'Kehribar Gümüş Evi',
      message:
        'HESAP SİLME TALEBİ — Üye No: 22 (Kehribar Gümüş Evi). Mobil uygulama üzerinden hesap ve verilerin kalıcı silinmesi talep edildi.',
      read: true,
    },
  ],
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
