import { bildir } from '@/panel/kit/dialogs';
import { pickPhoto } from '@/platform/media/photo-picker';

/** A square photo from the library, or null. `refusal` is what the user reads when the library stays shut. */
export async function pickSquare(quality: number, refusal: string): Promise<string | null> {
  const picked = await pickPhoto({ quality, square: true });
  if (picked.kind === 'refused') bildir('İzin gerekli', refusal);
  if (picked.kind === 'failed') bildir('Olmadı', 'Fotoğraf açılamadı. Başka bir fotoğraf dene.');
  return picked.kind === 'photo' ? picked.uri : null;
}
