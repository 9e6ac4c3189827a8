// The package ships no types; this is what the chamber uses of it.
declare module 'jimp-compact' {
  interface Image {
    bitmap: { width: number; height: number };
    resize(width: number, height: number): Image;
    quality(percent: number): Image;
    getBufferAsync(type: string): Promise<Buffer>;
  }
  const Jimp: { read(bytes: Buffer): Promise<Image> };
  export = Jimp;
}
