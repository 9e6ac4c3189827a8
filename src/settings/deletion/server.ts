// The server's half of a deletion. What can be written back goes first; the shared groups, which can't, only after it.
import type { AltinGunuGrubu } from '@/core/goldday/group';
import { type YonetilenGrup, yonetilenGruplar } from '@/settings/backup/document';
import { GunHatasi, gunUzakSil } from '@/shell/goldday/requests';
import { isRefusal } from '@/shell/goldday/sending';
import { ortakKapat } from '@/shell/goldday/sharing';
import { geriAlinirAdimlar } from './steps';
import { grupAdi, type SunucuSilmeSonucu } from './texts';

/** A refusal means that the copy is gone, or no longer this phone's. */
const deleteCopy = ({ ortak }: YonetilenGrup): Promise<boolean> =>
  gunUzakSil(ortak.kod, ortak.anahtar).then(
    () => true,
    (error) => error instanceof GunHatasi && isRefusal(error),
  );

async function deleteGroups(gruplar: YonetilenGrup[], sonuc: SunucuSilmeSonucu): Promise<void> {
  const done = await Promise.all(gruplar.map(deleteCopy));
  if (done.every(Boolean)) return;
  for (const [i, grup] of gruplar.entries()) {
    if (done[i]) {
      await ortakKapat(grup.id).catch(() => undefined);
      sonuc.silinenGruplar.push(grupAdi(grup));
    } else sonuc.silinemeyen.push(`${grupAdi(grup)} ortak grubu`);
  }
}

export async function sunucudanSil(gruplar: AltinGunuGrubu[]): Promise<SunucuSilmeSonucu> {
  const steps = geriAlinirAdimlar();
  const outcomes = await Promise.allSettled(steps.map((step) => step.sil()));
  const ran = steps.map((step, i) => ({ step, outcome: outcomes[i]! }));
  const sonuc: SunucuSilmeSonucu = {
    silinemeyen: ran.filter(({ outcome }) => outcome.status === 'rejected').map(({ step }) => step.ad),
    silinenGruplar: [],
    geriYazilamayan: [],
    geriYazildi: false,
  };
  if (sonuc.silinemeyen.length === 0) await deleteGroups(yonetilenGruplar(gruplar), sonuc);
  if (sonuc.silinemeyen.length === 0) return sonuc;

  const due = ran.filter(({ step, outcome }) => step.geriYazilsin(outcome));
  const undone = await Promise.all(due.map(({ step }) => step.geriYaz().catch(() => false)));
  for (const [i, { step, outcome }] of due.entries()) {
    if (!undone[i]) sonuc.geriYazilamayan.push(`${step.ad} (${step.sonra})`);
    else if (outcome.status === 'fulfilled' && outcome.value === 'degisti') sonuc.geriYazildi = true;
  }
  return sonuc;
}
