/** Android and browsers speak a live region by themselves. */
export function announce(_metin: string): void {}
