// The live market. There is no source for it yet, so there is nothing to refresh.

export async function piyasaTazele(): Promise<void> {}
