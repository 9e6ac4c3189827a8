// What the cards say when a sending ends, above all when nobody knows whether the server acted.

export interface Sonuc {
  ok: boolean;
  metin: string;
}

export const basarili = (metin: string): Sonuc => ({ ok: true, metin });
export const basarisiz = (metin: string): Sonuc => ({ ok: false, metin });

export const duyuruBelirsiz = (listeYenilendi: boolean): string =>
  `Sunucudan yanıt gelmedi; duyuru kaydedilmiş olabilir.${
    listeYenilendi
      ? ' Aşağıdaki liste yenilendi: duyuru orada görünüyorsa yeniden basma; görünmüyorsa birazdan tekrar dene.'
      : ''
  }`;

export const BILDIRIM_BELIRSIZ =
  'Bildirim için sunucudan yanıt gelmedi; telefonlara gitmiş olabilir. Bir telefondan bakmadan yeniden gönderme — iki kez gider.';
