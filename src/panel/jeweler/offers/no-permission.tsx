import { yetkiYokMetni } from '@/panel/access/permissions';
import { Muted } from '@/panel/kit/text';
import { Card } from '@/ui/card';

/** The home of a management account that has no card of its own there. */
export function YetkiYokKarti(giris: Parameters<typeof yetkiYokMetni>[0]) {
  return (
    <Card title="Yönetim hesabı">
      <Muted>{yetkiYokMetni(giris)}</Muted>
    </Card>
  );
}
