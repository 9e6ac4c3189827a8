import { readText } from '@/core/base/readers';
import { type Routes, refuse } from '../http';

export const contact: Routes = {
  'POST /api/contact': async (call) => {
    const { name, message } = await call.json();
    const text = readText(message).trim();
    if (text === '') refuse(400, 'Mesaj boş olamaz.');
    if (text.length > 5000) refuse(400, 'Mesaj çok uzun.');
    call.world.inquiries.add({
      name: readText(name).trim().slice(0, 200),
      message: text,
      createdAt: new Date(call.world.now()).toISOString(),
      read: false,
    });
  },
};
