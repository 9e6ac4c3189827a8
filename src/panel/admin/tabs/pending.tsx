import { Card } from '@/panel/kit/card';
import { Muted } from '@/panel/kit/text';

/** Stands in a tab that has no card yet. */
export function Pending() {
  return (
    <Card>
      <Muted>Bu bölüm hazırlanıyor.</Muted>
    </Card>
  );
}
