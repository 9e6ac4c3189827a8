// The currency rates. There is no source for them yet, so there is nothing to load.

export function dovizOnYukle(): void {}

export async function dovizTazele(): Promise<void> {}
