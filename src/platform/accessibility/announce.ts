/** Android and browsers speak a live region by themselves. */
export function announce(_text: string): void {}
