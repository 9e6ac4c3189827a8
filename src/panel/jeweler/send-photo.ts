import { kindOf, yanitBelirsizMi } from '@/core/api/client';

/** An upload doesn't tell the app that its session has ended: then a read does, and gives the words for it. */
export async function sendPhoto(send: () => Promise<string>, read: () => Promise<unknown>): Promise<string> {
  try {
    return await send();
  } catch (error) {
    if (yanitBelirsizMi(error)) throw error;
    const ended = await read().then(
      () => null,
      (failure) => (kindOf(failure) === 'session' ? failure : null),
    );
    throw ended ?? error;
  }
}
