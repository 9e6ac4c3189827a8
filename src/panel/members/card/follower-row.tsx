import { gizliHesapMi } from '@/core/api/admin/accounts';
import type { AdminKuyumcuKaydi } from '@/core/api/records';
import { onayIste } from '@/panel/kit/dialogs';
import { paketOf } from '@/panel/kit/membership';
import { Note } from '@/panel/kit/pieces';
import { SwitchRow } from '@/ui/controls/switch-row';
import type { UyeProps } from '../changes';
import { type Takipci, takipSiraDisiMi, takipSiraDurumu, takipSiraSatiriGorunur } from '../order/followers';
import { useKipler } from '../order/use-modes';
import { useUyeYaz } from '../use-admin';

export function useTakipSatiriGorunur(j: AdminKuyumcuKaydi, takipci: Takipci): boolean {
  const kipler = useKipler();
  const tur = paketOf(j) === 'kayit' ? 'kayit' : gizliHesapMi(j) ? 'yonetim' : 'uye';
  return takipSiraSatiriGorunur({ tur, isaretli: takipSiraDisiMi(j), takipci, kipler });
}

export function TakipSiraDisiSatiri({ j, islem, takipci }: UyeProps & { takipci: Takipci }) {
  const yaz = useUyeYaz({ j, islem });
  const isaretli = takipSiraDisiMi(j);

  function change(takipSiraDisi: boolean) {
    const write = () =>
      yaz(`→ takipçi sıralamasında ${takipSiraDisi ? 'sayılmıyor' : 'yeniden sayılıyor'}`, { takipSiraDisi });
    if (!takipSiraDisi) return void write();
    onayIste(
      'Takipçi sıralamasında sayılmasın mı?',
      `"${j.name}" rehber "Takipçiye göre" sıralanırken 0 takipçi sayılır ve grubunun sonlarına iner (eşitler arasında alfabetik). Takipçi sayısının sahte takiple şişirildiğinden şüphelendiğinde kullan. Rehberde ve kuyumcunun panelinde görünen sayı değişmez, kuyumcuya bildirilmez; istediğin an geri alırsın. İşlem günlüğüne düşer.`,
      'Sayma',
      write,
    );
  }

  return (
    <SwitchRow
      label={`${j.name}, takipçi sıralamasında sayma`}
      title="Takipçi sıralamasında sayma"
      detail="Açıkken rehber “Takipçiye göre” sıralanırken 0 takipçi sayılır (sahte takip şüphesinde). Görünen takipçi sayısı değişmez; kuyumcu görmez."
      value={isaretli}
      onChange={change}
    >
      <Note amber={isaretli} bold={isaretli}>
        {takipSiraDurumu(isaretli, takipci)}
      </Note>
    </SwitchRow>
  );
}
