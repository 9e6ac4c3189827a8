import type { AdminKuyumcuKaydi, Kimlik } from '@/core/api/records';
import { readText, sayiOku } from '@/core/base/readers';
import { sameId, sponsorAdi } from '@/core/invites/campaigns/display';
import type { Kampanya } from '@/core/invites/campaigns/records';
import { Bold, Note, starColor } from '@/panel/kit/pieces';
import { Muted } from '@/panel/kit/text';
import { SponsorLogo } from '@/referrals/cards/sponsor-logo';
import { Chip } from '@/ui/controls/chip';
import { Icon } from '@/ui/icon';
import { Flow } from '../pieces';
import { Group } from './controls';

interface Props {
  kampanya: Kampanya | null;
  sponsorlar: readonly AdminKuyumcuKaydi[];
  uyeler: readonly AdminKuyumcuKaydi[];
  chosen: Kimlik | null;
  disabled: boolean;
  onChoose: (id: Kimlik) => void;
}

export function SponsorField({ kampanya, sponsorlar, uyeler, chosen, disabled, onChoose }: Props) {
  return (
    <Group label="ÖDÜL KATKISI (ÖDÜLÜ VEREN PREMIUM ÜYE)">
      {kampanya && !sponsorlar.some(({ id }) => sameId(id, kampanya.sponsorId)) && (
        <Note amber>
          Kayıtlı ödül katkısı: <Bold>{sponsorAdi(kampanya, uyeler)}</Bold> — artık premium üye değil.
          Kampanya sürer; değişiklik kaydetmek için premium bir üye seç.
        </Note>
      )}
      {sponsorlar.length === 0 ? (
        <Muted>Premium üye kuyumcu yok (ya da liste yükleniyor).</Muted>
      ) : (
        <Flow>
          {sponsorlar.map((uye) => {
            const name = readText(uye.name);
            const premium = uye.membership === 'premium';
            return (
              <Chip
                key={uye.id}
                role="radio"
                look="bordo"
                oneLine
                label={name}
                selected={sameId(uye.id, chosen)}
                disabled={disabled}
                onPress={() => onChoose(uye.id)}
                before={
                  <SponsorLogo
                    sponsor={{ id: sayiOku(uye.id) ?? 0, name, logo: readText(uye.logo) || null }}
                    boy={22}
                  />
                }
                after={<Icon name={premium ? 'star' : 'star-outline'} size={12} color={starColor(premium)} />}
              />
            );
          })}
        </Flow>
      )}
    </Group>
  );
}
