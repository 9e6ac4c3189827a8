import { readText } from '@/core/base/readers';
import { subject } from '../base/subject';
import { refuse } from '../http/reply';
import { Inbox } from './inbox';

export const inbox = subject({
  state: Inbox,
  routes: {
    'POST /api/contact': async (call) => {
      const { name, message } = await call.json();
      const text = readText(message).trim();
      if (text === '') refuse(400, 'Mesaj boş olamaz.');
      if (text.length > 5000) refuse(400, 'Mesaj çok uzun.');
      call.use(Inbox).inquiries.add({
        name: readText(name).trim().slice(0, 200),
        message: text,
        createdAt: new Date(call.now()).toISOString(),
        read: false,
      });
    },
  },
});
