import { gizliHesapMi } from '@/core/api/admin/accounts';
import type { AdminKuyumcuKaydi } from '@/core/api/records';
import { onayIste } from '@/panel/kit/dialogs';
import { paketOf } from '@/panel/kit/membership';
import { Note } from '@/panel/kit/pieces';
import { SwitchRow } from '@/ui/controls/switch-row';
import type { UyeProps } from '../changes';
import { type Takipci, takipSiraDisiMi, takipSiraDurumu, takipSiraSatiriGorunur } from '../order/followers';
import { useKipler } from '../order/use-modes';
import { useChanges } from '../use-admin';

export function useTakipSatiriGorunur(j: AdminKuyumcuKaydi, takipci: Takipci): boolean {
  const kipler = useKipler();
  const tur = paketOf(j) === 'kayit' ? 'kayit' : gizliHesapMi(j) ? 'yonetim' : 'uye';
  return takipSiraSatiriGorunur({ tur, isaretli: takipSiraDisiMi(j), takipci, kipler });
}

export function TakipSiraDisiSatiri({ j, islem, takipci }: UyeProps & { takipci: Takipci }) {
  const { write, changing } = useChanges({ j, islem });
  const isaretli = takipSiraDisiMi(j);

  function change(takipSiraDisi: boolean) {
    const send = () =>
      write(`→ takipçi sıralamasında ${takipSiraDisi ? 'sayılmıyor' : 'yeniden sayılıyor'}`, {
        takipSiraDisi,
      });
    if (!takipSiraDisi) return void send();
    onayIste(
      'Takipçi sıralamasında sayılmasın mı?',
      `"${j.name}" rehber "Takipçiye göre" sıralanırken 0 takipçi sayılır ve grubunun sonlarına iner (eşitler arasında alfabetik). Takipçi sayısının sahte takiple şişirildiğinden şüphelendiğinde kullan. Rehberde ve kuyumcunun panelinde görünen sayı değişmez, kuyumcuya bildirilmez; istediğin an geri alırsın. İşlem günlüğüne düşer.`,
      'Sayma',
      send,
    );
  }

  return (
    <SwitchRow
      label={`${j.name}, takipçi sıralamasında sayma`}
      title="Takipçi sıralamasında sayma"
      detail="Açıkken rehber “Takipçiye göre” sıralanırken 0 takipçi sayılır (sahte takip şüphesinde). Görünen takipçi sayısı değişmez; kuyumcu görmez."
      value={isaretli}
      busy={changing('takipSiraDisi')}
      onChange={change}
    >
      <Note amber={isaretli} bold={isaretli}>
        {takipSiraDurumu(isaretli, takipci)}
      </Note>
    </SwitchRow>
  );
}
