import { hapticSelect } from '@/platform/haptics';
import { Choices } from '@/ui/controls/chip';

interface Props<K> {
  /** The group's spoken name. */
  label: string;
  items: readonly { k: K; yazi: string }[];
  deger: K;
  sec(key: K): void;
  soluk?(key: K): boolean;
}

export function Secim<K extends string>({ label, items, deger, sec, soluk }: Props<K>) {
  return (
    <Choices
      even
      look="bordo"
      label={label}
      options={items.map(({ k, yazi }) => ({ key: k, label: yazi, disabled: soluk?.(k) }))}
      value={deger}
      onChange={(key) => {
        sec(key);
        hapticSelect();
      }}
    />
  );
}
