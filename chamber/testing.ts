import { runInThisContext } from 'node:vm';

// Tests run among a phone's stand-ins for the network and its data types. Importing this file first puts Node's
// own back, so that calls really reach a chamber.

const NAMES = [
  'fetch',
  'Headers',
  'Request',
  'Response',
  'FormData',
  'Blob',
  'AbortController',
  'AbortSignal',
  'ReadableStream',
  'TextDecoder',
  'TextEncoder',
  'URL',
  'URLSearchParams',
  'structuredClone',
];

for (const name of NAMES)
  Object.defineProperty(globalThis, name, {
    value: runInThisContext(name),
    configurable: true,
    writable: true,
  });
