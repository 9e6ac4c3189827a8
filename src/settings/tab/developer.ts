import { GELISTIRICI_TEL } from '@/core/settings';
import { whatsappAc } from '@/platform/links/links';

export const gelistiriciyeYaz = (text: string) => whatsappAc(GELISTIRICI_TEL, GELISTIRICI_TEL, text);
