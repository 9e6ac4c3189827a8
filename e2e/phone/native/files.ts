import { extname } from 'node:path';
import { SharedObject } from '../engine/emitter';
import { type Play, refusal } from '../engine/modules';

export const CACHE = 'file:///app/cache/';
export const DOCUMENTS = 'file:///app/documents/';

const TYPES: Record<string, string> = {
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.jpeg': 'image/jpeg',
  '.json': 'application/json',
  '.txt': 'text/plain',
};

/** The phone's files, by their decoded address. */
export class Files {
  readonly all = new Map<string, Buffer>();

  /** Puts a file in the app's cache, as a picker does. Gives its address. */
  add(name: string, content: Buffer | string): string {
    this.all.set(CACHE + name, Buffer.from(content));
    return encodeURI(CACHE + name);
  }

  has = (uri: string) => this.all.has(decodeURI(uri));

  read(uri: string): Buffer {
    const content = this.all.get(decodeURI(uri));
    if (!content) throw refusal('ERR_FILE_NOT_FOUND', `${uri}: No such file or directory`);
    return content;
  }

  write(uri: string, content: Buffer) {
    if (![CACHE, DOCUMENTS].some((folder) => uri.startsWith(folder)))
      throw refusal('ERR_INVALID_PERMISSION', "Missing 'WRITE' permission for accessing the file.");
    this.all.set(decodeURI(uri), content);
  }
}

export const play: Play = ({ device }) => {
  const files = device.use(Files);
  const mustBeFree = (uri: string, overwrite?: boolean) => {
    if (files.has(uri) && !overwrite)
      throw refusal('ERR_DESTINATION_ALREADY_EXISTS', `${uri} already exists`);
  };

  class FileSystemFile extends SharedObject {
    readonly #uri: string;
    constructor(uri: string) {
      super();
      this.#uri = uri;
    }
    get uri() {
      return this.#uri;
    }
    get exists() {
      return files.has(this.uri);
    }
    get size() {
      return this.exists ? files.read(this.uri).length : 0;
    }
    get type() {
      return TYPES[extname(this.uri).toLowerCase()] ?? null;
    }
    validatePath() {
      if (!/^(file|content):/.test(this.uri)) throw new Error(`URI is not absolute: ${this.uri}`);
    }
    create(options?: { overwrite?: boolean }) {
      mustBeFree(this.uri, options?.overwrite);
      files.write(this.uri, Buffer.alloc(0));
    }
    async write(content: string | Uint8Array, options?: { encoding?: 'utf8' | 'base64' }) {
      files.write(
        this.uri,
        typeof content === 'string' ? Buffer.from(content, options?.encoding) : Buffer.from(content),
      );
    }
    delete() {
      files.read(this.uri);
      files.all.delete(decodeURI(this.uri));
    }
    textSync() {
      return files.read(this.uri).toString();
    }
    async text() {
      return files.read(this.uri).toString();
    }
    async base64() {
      return files.read(this.uri).toString('base64');
    }
    async bytes() {
      return files.read(this.uri);
    }
    async copy({ uri }: { uri: string }, options?: { overwrite?: boolean }) {
      const to = uri.endsWith('/') ? uri + this.uri.split('/').at(-1) : uri;
      mustBeFree(to, options?.overwrite);
      if (files.has(to) && decodeURI(to) === decodeURI(this.uri))
        throw refusal('ERR_DESTINATION_CONTAINS_SOURCE', 'Destination is the source or contains it');
      files.write(to, files.read(this.uri));
    }
  }

  class FileSystemDirectory extends SharedObject {
    readonly uri: string;
    constructor(uri: string) {
      super();
      this.uri = uri.replace(/\/?$/, '/');
    }
    validatePath() {}
    listAsRecords() {
      const inside = [...files.all.keys()].map(encodeURI).filter((uri) => uri.startsWith(this.uri));
      const names = new Set(inside.map((uri) => /^[^/]*\/?/.exec(uri.slice(this.uri.length))![0]));
      return [...names].map((name) => ({ uri: this.uri + name, isDirectory: name.endsWith('/') }));
    }
  }

  return {
    expo: {
      FileSystem: {
        cacheDirectory: CACHE,
        documentDirectory: DOCUMENTS,
        FileSystemFile,
        FileSystemDirectory,
      },
    },
  };
};
