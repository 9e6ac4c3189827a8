import type { Handler, Routes } from './call';

interface Entry {
  /** As its subject names it. */
  route: string;
  method: string;
  parts: string[];
  handler: Handler;
}

interface Match {
  route: string;
  handler: Handler;
  params: Record<string, string>;
}

/** Finds the handler of a path; a fixed part wins over a `:name`, whatever the order of the files. */
export class Router {
  readonly #entries: Entry[] = [];

  constructor(families: Routes[]) {
    const seen = new Set<string>();
    for (const [key, handler] of families.flatMap((family) => Object.entries(family))) {
      const shape = key.replace(/:\w+/g, ':');
      if (seen.has(shape)) throw new Error(`Two endpoints answer ${key}`);
      seen.add(shape);
      const [method = '', path = ''] = key.split(' ');
      this.#entries.push({ route: key, method, parts: path.split('/'), handler });
    }
    const rank = ({ parts }: Entry) => parts.map((part) => (part.startsWith(':') ? '1' : '0')).join('');
    this.#entries.sort((a, b) => (rank(a) < rank(b) ? -1 : rank(a) > rank(b) ? 1 : 0));
  }

  find(method: string, path: string): Match | null {
    const given = path.split('/');
    for (const { route, method: wanted, parts, handler } of this.#entries) {
      if (wanted !== method || parts.length !== given.length) continue;
      const params = read(parts, given);
      if (params) return { route, handler, params };
    }
    return null;
  }
}

function read(parts: string[], given: string[]): Record<string, string> | null {
  const params: Record<string, string> = {};
  for (const [i, part] of parts.entries()) {
    const value = given[i] ?? '';
    if (!part.startsWith(':')) {
      if (part !== value) return null;
      continue;
    }
    try {
      params[part.slice(1)] = decodeURIComponent(value);
    } catch {
      return null;
    }
    if (value === '') return null;
  }
  return params;
}
