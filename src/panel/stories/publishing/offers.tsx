// What a jeweler whose package holds no stories, or too few, is offered.

import { gonderenBilgisi } from '@/core/members/sender';
import { GELISTIRICI_TEL } from '@/core/settings';
import { Muted, TextLink } from '@/panel/kit/text';
import { whatsappAc } from '@/platform/links/links';
import { useApp } from '@/shell/state/use-app';
import { Card } from '@/ui/card';
import { Button } from '@/ui/controls/button';

function useWriteToUs(text: string) {
  const { jeweler } = useApp();
  const sender = jeweler && { name: jeweler.name, id: jeweler.id };
  return () => whatsappAc(GELISTIRICI_TEL, GELISTIRICI_TEL, text + gonderenBilgisi(sender));
}

export function PackageCard() {
  const write = useWriteToUs('Merhaba, hikâye paylaşımı ve üyelik paketleri hakkında bilgi almak istiyorum.');
  return (
    <Card look="gold" title="Hikâye paylaşımı paketinde yok">
      <Muted>
        Hikâye uygulamanın en üstünde, fiyatların hemen üzerinde 24 saat görünür; seni takip edenlere
        bildirimle duyurulur. Bilgi için bize yaz.
      </Muted>
      <Button label="💬 WhatsApp'tan yaz" onPress={write} />
    </Card>
  );
}

export function PremiumLink() {
  const write = useWriteToUs('Merhaba, Premium paket (sınırsız hikâye) hakkında bilgi almak istiyorum.');
  return (
    <TextLink label="★ Premium'da hikâye sınırsız — bilgi için bize yaz ›" tone="goldDim" onPress={write} />
  );
}
