import { uuid } from 'expo-modules-core';

/** Bytes from the phone's secure random source. Both systems make their random identifiers from it. */
export function randomBytes(count: number): Uint8Array {
  const bytes: number[] = [];
  while (bytes.length < count) {
    const pairs = uuid.v4().replace(/-/g, '').match(/../g) ?? [];
    // The two bytes that hold the identifier's version and variant are not random throughout.
    for (const [i, pair] of pairs.entries()) if (i !== 6 && i !== 8) bytes.push(Number.parseInt(pair, 16));
  }
  return Uint8Array.from(bytes.slice(0, count));
}
