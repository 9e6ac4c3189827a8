import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import type { Phone } from '../phone';
import { expect, test } from '../test';

/** What stands for a route's parameter; any other gets "1". */
const EXAMPLES: Record<string, string> = { code: 'ATA', kod: 'USDTRY' };

const LINKS = readdirSync(join(__dirname, '../../../src/app'), { recursive: true, encoding: 'utf8' })
  .filter((file) => file.endsWith('.tsx') && !/(^|\/)[_+]/.test(file))
  .map((file) =>
    `/${file}`
      .replace(/\/\(\w+\)|(index)?\.tsx$/g, '')
      .replace(/\[(\w+)\]/g, (_, name: string) => EXAMPLES[name] ?? '1'),
  )
  .concat('/no-such-page');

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
