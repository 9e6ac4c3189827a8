import { useState } from 'react';
import { sendContact } from '@/core/api/public';
import { GELISTIRICI_ADI, GIZLILIK_ADRESI } from '@/core/settings';
import { explained } from '@/panel/kit/changes/outcome';
import { onayIste } from '@/panel/kit/dialogs';
import { Muted, TextLink } from '@/panel/kit/text';
import { showAlert } from '@/platform/alert';
import { baglantiAc } from '@/platform/links/links';
import { useApp } from '@/shell/state/use-app';
import { Card } from '@/ui/card';
import { Chip } from '@/ui/controls/chip';
import { useIslemKilidi } from '@/ui/controls/use-action-lock';
import { useLeave } from '@/ui/screen/use-leave';

const UNTRACED = 'Sunucudan yanıt gelmedi; silme talebin iletilmiş olabilir. Emin olmak için yeniden gönder.';

/** The privacy page, and the owner's request to have the account deleted. */
export function HesapCard({ sahip = true, vekil = false }: { sahip?: boolean; vekil?: boolean }) {
  return (
    <Card title="Hesap">
      <TextLink label="Gizlilik Politikası ve KVKK Metni ↗" onPress={() => baglantiAc(GIZLILIK_ADRESI)} />
      {vekil ? (
        <Muted tone="inkFaint">
          Vekaleten girişte hesap silme talebi gönderilemez — bu işlem kuyumcunun kendisine aittir.
        </Muted>
      ) : sahip ? (
        <DeletionRequest />
      ) : (
        <Muted tone="inkFaint">Hesap silme gibi işlemleri yalnızca mağazanın ana hesabı yapabilir.</Muted>
      )}
    </Card>
  );
}

function DeletionRequest() {
  const { jeweler, jewelerToken, jetonunOturumunuKapat } = useApp();
  const [sent, setSent] = useState(false);
  const { mesgul, calistir } = useIslemKilidi();
  const leave = useLeave('/');

  async function send() {
    await sendContact({
      name: jeweler?.name || 'Kuyumcu',
      message: `HESAP SİLME TALEBİ — Üye No: ${jeweler?.id ?? '?'} (${jeweler?.name || '?'}). Mobil uygulama üzerinden hesap ve verilerin kalıcı silinmesi talep edildi.`,
    });
    setSent(true);
    const close = () => {
      if (jewelerToken) jetonunOturumunuKapat(jewelerToken);
      leave();
    };
    showAlert(
      'Talep iletildi',
      `Hesap silme talebin ${GELISTIRICI_ADI}'ye ulaştı. Hesabın 30 gün içinde kalıcı olarak silinecek; oturumun şimdi kapatılıyor.`,
      [{ text: 'Tamam', onPress: close }],
    );
  }
  const ask = () =>
    onayIste(
      'Hesabını silmek istiyor musun?',
      `Talebin ${GELISTIRICI_ADI}'ye iletilir; hesabın ve rehber kaydın 30 gün içinde kalıcı olarak silinir. Bu işlem geri alınamaz.`,
      'Silme Talebi Gönder',
      () => calistir(send).catch(explained(UNTRACED)),
      true,
    );

  return (
    <>
      <Chip
        label={sent ? 'Silme talebi iletildi ✓' : 'Hesabımı Sil'}
        tone="down"
        busy={mesgul}
        disabled={sent}
        onPress={ask}
      />
      <Muted tone="inkFaint">
        {`Hesaplar ${GELISTIRICI_ADI} tarafından oluşturulur; silme talebin ${GELISTIRICI_ADI}'ye iletilir ve 30 gün içinde kalıcı olarak uygulanır.`}
      </Muted>
    </>
  );
}
