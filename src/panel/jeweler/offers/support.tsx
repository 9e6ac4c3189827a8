import { GELISTIRICI_ADI, UYGULAMA_ADI } from '@/core/settings';
import { panelStyles } from '@/panel/kit/styles';
import { Muted, PanelText } from '@/panel/kit/text';
import { Card } from '@/ui/card';
import { ContactChips } from './contact';

export function DestekKarti() {
  return (
    <Card title="Teknik ve Uygulama Desteği">
      <Muted>
        Uygulamanın kullanımı, vitrin/mağaza sayfası veya teknik bir sorun için{' '}
        <PanelText style={panelStyles.bold}>{GELISTIRICI_ADI}</PanelText> ile iletişime geçebilirsin.
      </Muted>
      <ContactChips mesaj={`Merhaba, ${UYGULAMA_ADI} uygulaması hakkında bilgi almak istiyorum.`} />
    </Card>
  );
}
