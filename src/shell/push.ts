// Being built: notification settings and push registration.
export interface BildirimAyarlari {
  fiyat: boolean;
  [alan: string]: unknown;
}
export const bildirimAyarOku = async (): Promise<BildirimAyarlari> => ({ fiyat: false });
export const bildirimAyarla = async (_ayar: BildirimAyarlari): Promise<void> => undefined;
export const kuyumcuIsaretle = async (_kuyumcu: boolean, _jeton: string | null): Promise<void> => undefined;
export const pushBaslat = async (): Promise<void> => undefined;
