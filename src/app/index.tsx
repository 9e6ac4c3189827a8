import { useEffect, useState } from 'react';
import { Text } from 'react-native';
import { documents } from '@/platform/documents';
export default function L() {
  const [s, set] = useState('x');
  useEffect(
    () =>
      documents?.listen(
        'app/prices',
        (d) => set(JSON.stringify(d)),
        (e) => set(String(e)),
      ),
    [],
  );
  return <Text>{s}</Text>;
}
