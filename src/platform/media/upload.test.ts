import { fakeServer } from '@/core/api/fake-server';
import { appendFile } from './file-part';
import { uploadImage } from './upload';

jest.mock('./file-part', () => ({ appendFile: jest.fn(async () => undefined) }));

test.each([
  ['file:///a/IMG_20.PNG', 'IMG_20.PNG', 'image/png'],
  ['file:///a/b.jpg', 'b.jpg', 'image/jpeg'],
  ['content://media/123', '123', 'image/jpeg'],
  ['file:///a/b.uzunuzanti', 'b.uzunuzanti', 'image/jpeg'],
  ['file:///a/', 'logo.jpg', 'image/jpeg'],
  ['data:image/png;base64,aa/bb', 'logo.jpg', 'image/jpeg'],
])('a photo goes out with its name and type: %s', async (uri, name, type) => {
  const asked = fakeServer({ body: { status: true, url: '/uploads/1.jpg' } });
  expect(await uploadImage('t', uri)).toBe('/uploads/1.jpg');
  expect(appendFile).toHaveBeenLastCalledWith(expect.any(FormData), 'image', uri, name, type);
  expect(asked[0]).toMatchObject({ method: 'POST', path: '/api/jeweler/upload', token: 't' });
  expect(jest.mocked(fetch).mock.calls[0]?.[1]?.headers).toEqual({ Authorization: 'Bearer t' });
});

test('a photo without an address on the server has not arrived', async () => {
  fakeServer({ body: { status: true } }, { status: 413, body: { status: false, message: 'Dosya büyük' } });
  await expect(uploadImage('t', 'a.jpg')).rejects.toThrow('Fotoğraf yüklenemedi');
  await expect(uploadImage('t', 'a.jpg')).rejects.toThrow('Dosya büyük');
});
