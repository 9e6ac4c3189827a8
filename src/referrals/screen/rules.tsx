import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { KampanyaOzeti } from '@/core/invites/state';
import { tied } from '@/core/text/tied';
import { trBuyuk } from '@/core/text/turkish';
import type { Palette } from '@/core/theme';
import { Card } from '@/ui/card';
import { Press } from '@/ui/controls/press';
import { Icon } from '@/ui/icon';
import { Caption } from '@/ui/text/caption';
import { shared } from './kit';

const QUESTIONS = [
  [
    'Kim katılabilir?',
    'Uygulamayı telefonuna kuran herkes. Kayıt, telefon numarası ya da isim istenmez; her telefonun tek bir davet kodu vardır.',
  ],
  [
    'Davet nasıl sayılır?',
    'Kodunu paylaştığın arkadaşın uygulamayı kurar ve kodunu tanıtımın son sayfasına ya da bu ekrana yazar. Arkadaşın uygulamayı sonraki bir gün tekrar açınca davet onaylanır.',
  ],
  [
    'Kampanya',
    'Zaman zaman en çok onaylı davet toplayanların ödül kazandığı kampanyalar düzenlenir; kampanya açılınca kuralları burada yazar. Kazanan çekilişle değil sıralamayla belirlenir.',
  ],
  [
    'Neler sayılmaz?',
    'Mağaza değerlendirmesi, yıldız ya da yorum karşılığı puan yoktur. Kendi kodun kullanılamaz; kod kurulumdan sonraki 7 gün içinde ve bir kez girilebilir. Uygulamayı silip yeniden kurmak yeni giriş hakkı vermez.',
  ],
  [
    'Kişisel veri',
    'Telefon numarası ya da isim toplanmaz. Sıralamada isteğe bağlı takma adın ya da gizlenmiş kodun görünür.',
  ],
];

/** The campaign's official rules; without any, how the scheme works. */
export function Kurallar({ k, colors }: { k: KampanyaOzeti | null; colors: Palette }) {
  const [expanded, setExpanded] = useState(false);
  const official = k?.kurallar.trim() ?? '';
  return (
    <Card style={styles.card}>
      <Press
        aria-expanded={expanded}
        onPress={() => setExpanded(!expanded)}
        style={[shared.row, styles.header]}
      >
        <Icon name="document-text-outline" size={20} color={colors.accent} />
        <Text style={[shared.fill, shared.name, { color: colors.ink }]}>
          {official ? 'Kampanya kuralları' : 'Nasıl çalışır?'}
        </Text>
        <Icon name={expanded ? 'chevron-up' : 'chevron-down'} size={18} color={colors.inkFaint} />
      </Press>
      {expanded && (
        <View style={styles.content}>
          {k && official ? (
            <>
              <Caption role="heading">{`RESMÎ KURALLAR · ${trBuyuk(k.baslik)}`}</Caption>
              <Text selectable style={[shared.body, { color: colors.ink }]}>
                {tied(official)}
              </Text>
            </>
          ) : (
            <HowItWorks colors={colors} />
          )}
        </View>
      )}
    </Card>
  );
}

function HowItWorks({ colors }: { colors: Palette }) {
  return (
    <>
      {QUESTIONS.map(([question, answer]) => (
        <View key={question} style={styles.item}>
          <Text style={[shared.body, shared.bold, { color: colors.ink }]}>{question}</Text>
          <Text style={[shared.body, { color: colors.inkDim }]}>{answer}</Text>
        </View>
      ))}
      <View style={[shared.box, { backgroundColor: colors.appBg2 }]}>
        <Text style={[shared.note, { color: colors.inkDim }]}>
          Apple ve Google bu kampanyaların sponsoru değildir ve hiçbir şekilde ilgili değildir.
        </Text>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  card: { padding: 0, gap: 0 },
  header: { padding: 16 },
  content: { gap: 12, paddingHorizontal: 16, paddingBottom: 16 },
  item: { gap: 2 },
});
