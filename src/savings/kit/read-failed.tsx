import { Button } from '@/ui/controls/button';
import type { Saved } from './use-saved';

/** Stands where records belong that the phone would not give. */
export function ReadFailed({ saved }: { saved: Pick<Saved<unknown>, 'loading' | 'reload'> }) {
  return (
    <Button
      label="Bilgiler okunamadı — tekrar dene"
      look="outlined"
      tone="down"
      busy={saved.loading}
      onPress={saved.reload}
    />
  );
}
