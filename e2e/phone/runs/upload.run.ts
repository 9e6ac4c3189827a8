import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { Files } from '../native/files';
import { Network } from '../native/network';
import { expect, test } from '../test';

type Upload = (token: string, uri: string) => Promise<string>;

test('a photo goes out as one part with its name and type; a missing one blames no connection', async ({
  phone,
}) => {
  const token = await phone.asJeweler();
  await phone.start();
  const upload = (uri: string) => phone.app.exported<Upload>('uploadImage')(token, uri).catch(String);
  const sent = () => phone.use(Network).sent.filter(({ url }) => url.endsWith('/api/jeweler/upload'));
  const photo = readFileSync(join(__dirname, '../../../assets/seal.png'));

  // The phone itself knows no type for the second.
  for (const [name, type] of Object.entries({ 'IMG_20.PNG': 'image/png', secilen: 'image/jpeg' })) {
    expect(await upload(phone.use(Files).add(name, photo))).toContain('/uploads/');
    const part = `name="image"; filename="${name}"\r\ncontent-type: ${type}\r\n\r\n${photo.toString('latin1')}\r\n--`;
    expect(sent().at(-1)?.body?.toString('latin1')).toContain(part);
  }

  expect(await upload('file:///app/cache/gone.jpg')).toBe('Error: Fotoğraf yüklenemedi');
  expect(sent()).toHaveLength(2);
});
