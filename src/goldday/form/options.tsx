import { StyleSheet, View } from 'react-native';
import { Metin, Note, shared } from '@/goldday/text';
import { Card } from '@/ui/card';
import { Choices } from '@/ui/controls/chip';
import { Press } from '@/ui/controls/press';
import { SwitchRow } from '@/ui/controls/switch-row';
import { Icon } from '@/ui/icon';
import { Caption } from '@/ui/text/caption';
import { useTheme } from '@/ui/theme';
import type { SectionProps } from './draft';

const YONTEMLER = [
  {
    k: 'kura',
    sign: '🎲',
    ad: 'Kura çek',
    line: 'Adil olsun: bir kez çekilir, herkes görür, sonra değişmez.',
  },
  {
    k: 'elle',
    sign: '✋',
    ad: 'Sırayı ben belirleyeyim',
    line: 'Okla dizersin (anlaşmalı sıra varsa). İlk gün 1. sıradaki toplar.',
  },
] as const;

export function OrderMethod({ taslak, change }: SectionProps) {
  const { colors } = useTheme();
  return (
    <View role="radiogroup" aria-label="Sıra nasıl belirlensin?" style={shared.section}>
      <Caption role="heading">SIRA NASIL BELİRLENSİN?</Caption>
      {YONTEMLER.map(({ k, sign, ad, line }) => {
        const chosen = k === taslak.yontem;
        return (
          <Press
            key={k}
            role="radio"
            aria-checked={chosen}
            aria-selected={chosen}
            onPress={() => change({ yontem: k })}
          >
            <Card style={[shared.row, styles.method, chosen && { borderColor: colors.accent }]}>
              <Metin aria-hidden size={24} allowFontScaling={false}>
                {sign}
              </Metin>
              <View style={shared.fill}>
                <Metin bold>{ad}</Metin>
                <Note>{line}</Note>
              </View>
              <Icon
                name={chosen ? 'radio-button-on' : 'radio-button-off'}
                size={22}
                color={chosen ? colors.accent : colors.inkFaint}
              />
            </Card>
          </Press>
        );
      })}
    </View>
  );
}

export function Sharing({ taslak, change }: SectionProps) {
  return (
    <Card>
      <SwitchRow
        label="Ortak grup · bağlantıyla paylaş"
        detail="Üyeler bağlantıyla katılır; sırayı, kimin getirdiğini canlı görür ve kendi hatırlatmasını alır. Düzenleyen yalnız sensin."
        value={taslak.ortak}
        onChange={(ortak) => change({ ortak })}
      />
      {taslak.ortak && (
        <Note size={12}>
          Grup adı, üye adları ve "getirdi" işaretleri bağlantıya sahip kişilerin görebilmesi için sunucumuzda
          saklanır; telefon numaraları gönderilmez. Grup, son turdan 60 gün sonra, uzun süre hiç açılmazsa ya
          da sen silince silinir. Üyelerin adını paylaşmadan önce onlara haber ver.
        </Note>
      )}
    </Card>
  );
}

const ZAMANLAR = [
  { key: 'once', label: 'Bir gün önce', line: "Günden önceki gün saat 10:00'da bildirim" },
  { key: 'sabah', label: 'Günün sabahı', line: "Günün sabahı saat 09:00'da bildirim" },
  { key: 'ikisi', label: 'İkisi de', line: "Bir gün önce 10:00'da ve günün sabahı 09:00'da bildirim" },
] as const;

export function Reminders({ taslak: { hatirlat, hatirlatma }, change }: SectionProps) {
  const { large } = useTheme();
  const chosen = hatirlat ? ZAMANLAR.find(({ key }) => key === hatirlatma) : undefined;
  return (
    <Card>
      <SwitchRow
        title="Hatırlat"
        label="Hatırlatma bildirimi"
        detail={chosen?.line ?? 'Bu altın günü için bildirim gelmez'}
        value={hatirlat}
        onChange={(on) => change({ hatirlat: on })}
      />
      {hatirlat && (
        <Choices
          // Three in a row would shrink what was asked to be large.
          even={!large}
          label="Hatırlatma zamanı"
          options={ZAMANLAR}
          value={hatirlatma}
          onChange={(key) => change({ hatirlatma: key })}
        />
      )}
      {hatirlat && hatirlatma === 'ikisi' && (
        <Note size={12}>
          Her tur için iki bildirim kurulur. Telefonun bildirim sınırı yüzünden önceden kurulan tur sayısı
          yarıya iner; uygulamayı açtıkça sonrakiler eklenir.
        </Note>
      )}
    </Card>
  );
}

const styles = StyleSheet.create({ method: { borderWidth: 1.5, padding: 14, gap: 12 } });
