import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Caption, Card, Metin, Note, shared } from '@/goldday/kit';
import { useApp } from '@/shell/state/use-app';
import { Toggle } from '@/ui/controls/toggle';
import { Icon } from '@/ui/icon';
import { Chips } from './chips';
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
  const { colors } = useApp();
  return (
    <View role="radiogroup" aria-label="Sıra nasıl belirlensin?" style={shared.section}>
      <Caption>SIRA NASIL BELİRLENSİN?</Caption>
      {YONTEMLER.map(({ k, sign, ad, line }) => {
        const chosen = k === taslak.yontem;
        return (
          <Pressable
            key={k}
            role="radio"
            aria-checked={chosen}
            accessibilityState={{ selected: chosen }}
            onPress={() => change({ yontem: k })}
          >
            <Card edge={chosen ? 'accent' : 'cardEdge'} style={[shared.row, styles.method]}>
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
          </Pressable>
        );
      })}
    </View>
  );
}

interface SwitchCardProps {
  title: string;
  line: string;
  label?: string;
  on: boolean;
  set: (on: boolean) => void;
  /** Shown while it is on. */
  children: ReactNode;
}

function SwitchCard({ title, line, label = title, on, set, children }: SwitchCardProps) {
  return (
    <Card style={styles.switch}>
      <View style={shared.row}>
        <View style={shared.fill}>
          <Metin bold>{title}</Metin>
          <Note>{line}</Note>
        </View>
        <Toggle label={label} value={on} onChange={set} />
      </View>
      {on && children}
    </Card>
  );
}

export function Sharing({ taslak, change }: SectionProps) {
  return (
    <SwitchCard
      title="Ortak grup · bağlantıyla paylaş"
      line="Üyeler bağlantıyla katılır; sırayı, kimin getirdiğini canlı görür ve kendi hatırlatmasını alır. Düzenleyen yalnız sensin."
      on={taslak.ortak}
      set={(ortak) => change({ ortak })}
    >
      <Note size={12}>
        Grup adı, üye adları ve "getirdi" işaretleri bağlantıya sahip kişilerin görebilmesi için sunucumuzda
        saklanır; telefon numaraları gönderilmez. Grup, son turdan 60 gün sonra, uzun süre hiç açılmazsa ya da
        sen silince silinir. Üyelerin adını paylaşmadan önce onlara haber ver.
      </Note>
    </SwitchCard>
  );
}

const ZAMANLAR = [
  { k: 'once', ad: 'Bir gün önce', line: "Günden önceki gün saat 10:00'da bildirim" },
  { k: 'sabah', ad: 'Günün sabahı', line: "Günün sabahı saat 09:00'da bildirim" },
  { k: 'ikisi', ad: 'İkisi de', line: "Bir gün önce 10:00'da ve günün sabahı 09:00'da bildirim" },
] as const;

export function Reminders({ taslak: { hatirlat, hatirlatma }, change }: SectionProps) {
  const chosen = hatirlat ? ZAMANLAR.find(({ k }) => k === hatirlatma) : undefined;
  return (
    <SwitchCard
      title="Hatırlat"
      label="Hatırlatma bildirimi"
      line={chosen?.line ?? 'Bu altın günü için bildirim gelmez'}
      on={hatirlat}
      set={(on) => change({ hatirlat: on })}
    >
      <Chips
        label="Hatırlatma zamanı"
        options={ZAMANLAR}
        value={hatirlatma}
        onChange={(k) => change({ hatirlatma: k })}
        equal
      />
      {hatirlatma === 'ikisi' && (
        <Note size={12}>
          Her tur için iki bildirim kurulur. Telefonun bildirim sınırı yüzünden önceden kurulan tur sayısı
          yarıya iner; uygulamayı açtıkça sonrakiler eklenir.
        </Note>
      )}
    </SwitchCard>
  );
}

const styles = StyleSheet.create({
  method: { borderWidth: 1.5, padding: 14, gap: 12 },
  switch: { padding: 14, gap: 12 },
});
