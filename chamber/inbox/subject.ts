import { readText } from '@/core/base/readers';
import { sunucuKacis } from '@/core/tv/band';
import { adminCaller } from '../accounts/callers';
import { subject } from '../base/subject';
import type { Call } from '../http/call';
import { refuse } from '../http/reply';
import { Inbox } from './inbox';

const LONGEST = 5000;

const escaped = (text?: string) => text && sunucuKacis(text, LONGEST);

function inquiryOf(call: Call) {
  adminCaller(call);
  return call.use(Inbox).inquiries.get(call.params.id) ?? refuse(404, 'Mesaj bulunamadı');
}

export const inbox = subject({
  state: Inbox,
  routes: {
    'GET /api/admin/inquiries': (call) => {
      adminCaller(call);
      const inquiries = call
        .use(Inbox)
        .inquiries.all()
        .reverse()
        .map((inquiry) => ({
          ...inquiry,
          name: escaped(inquiry.name),
          phone: escaped(inquiry.phone),
          email: escaped(inquiry.email),
          message: escaped(inquiry.message),
        }));
      return { inquiries };
    },

    'PUT /api/admin/inquiries/:id/read': (call) => {
      inquiryOf(call).read = true;
    },

    'DELETE /api/admin/inquiries/:id': (call) => call.use(Inbox).inquiries.remove(inquiryOf(call).id),

    'POST /api/contact': async (call) => {
      const { name, message, phone, email } = await call.json();
      const text = readText(message).trim();
      if (text === '') refuse(400, 'Mesaj boş olamaz.');
      if (text.length > LONGEST) refuse(400, 'Mesaj çok uzun.');
      call.use(Inbox).inquiries.add({
        name: readText(name).trim().slice(0, 200),
        phone: readText(phone).trim().slice(0, 40) || undefined,
        email: readText(email).trim().slice(0, 200) || undefined,
        message: text,
        createdAt: new Date(call.now()).toISOString(),
        read: false,
      });
    },
  },
});
