import { Strip } from '@/panel/kit/strip';
import { useApp } from '@/shell/state/use-app';

/** Goes between the admin's side and the jeweler's without logging out. */
export function HesapSeridi() {
  const { role, jeweler, adminInfo, hesapDegistir } = useApp();
  const admin = adminInfo?.username ? `${adminInfo.username} (Süper Admin)` : 'Yönetici hesabı';
  const oburu = role === 'kuyumcu' ? admin : jeweler?.name || 'Kuyumcu hesabı';
  return (
    <Strip
      sign="⇄"
      title={`${oburu} hesabına geç`}
      detail="Çıkış yapmadan anında geçiş yapılır"
      action="Geç"
      onPress={hesapDegistir}
    />
  );
}

export function KuyumcuHesabiEkleKarti({ onPress }: { onPress: () => void }) {
  return (
    <Strip
      sign="＋"
      title="Kuyumcu hesabınla da giriş yap"
      detail="Kendi dükkânın varsa ekle; sonra iki hesap arasında çıkış yapmadan geçersin"
      action="Giriş"
      onPress={onPress}
    />
  );
}

/** Tells the admin whose panel this is, and leads out of it. */
export function VekaletSeridi({ leave }: { leave: (go: () => void) => void }) {
  const { vekil, cikisJetonu, cikisYap } = useApp();
  if (vekil === null) return null;
  return (
    <Strip
      warning
      sign="👁"
      title={`${vekil} adına görüntülüyorsun`}
      detail="Vekaleten giriş · şifre ve sözleşme işlemleri kapalı"
      action="Çık"
      // Bound to the proxy's token: a second quick press must not log the admin out as well.
      onPress={() => leave(() => cikisYap(false, cikisJetonu))}
    />
  );
}
