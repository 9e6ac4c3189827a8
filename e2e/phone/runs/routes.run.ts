import { linkTo, ROUTES } from '../../routes';
import type { Phone } from '../phone';
import { expect, test } from '../test';

const LINKS = [...ROUTES.map(linkTo), '/no-such-page'];

async function expectSound(phone: Phone, link: string) {
  await phone.settle();
  expect(phone.errors, link).toEqual([]);
  expect(
    phone.stack().filter((route) => route === '(tabs)'),
    `${link}: ${phone.stack()}`,
  ).toHaveLength(1);
  expect(phone.texts(), link).not.toEqual([]);
}

test('every route starts the app by its link', async ({ phone }) => {
  test.slow();
  for (const link of LINKS) {
    await phone.start(link);
    await expectSound(phone, link);
  }
});

for (const role of ['customer', 'jeweler', 'admin'])
  test(`every route opens by its link in the running app of a ${role}`, async ({ phone }) => {
    if (role === 'jeweler') await phone.asJeweler();
    if (role === 'admin') await phone.asAdmin();
    await phone.start();
    for (const link of LINKS) {
      phone.open(link);
      await expectSound(phone, link);
      if (phone.stack().length > 1) phone.back();
      await phone.settle();
    }
  });
