// Being built: price and currency alarms.
export const tetiklenenAlarmlariAyikla = async (
  _fiyat: (kod: string, taraf?: string) => number | null | undefined,
): Promise<void> => undefined;
