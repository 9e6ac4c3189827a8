import { onayIste } from '@/panel/kit/dialogs';
import { hataMesaji } from '@/panel/kit/errors';
import { showAlert } from '@/platform/alert';

export const errorText = (error: unknown) =>
  error instanceof Error ? hataMesaji(error) : 'Bir sorun oluştu';

export const tellFailure = (error: unknown) => showAlert('Olmadı', errorText(error));

export const askToRemove = (which: string, remove: () => unknown) =>
  onayIste('Hikâye kaldırılsın mı?', which, 'Kaldır', remove, true);
