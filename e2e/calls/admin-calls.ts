import * as accounts from '@/core/api/admin/accounts';
import type * as messages from '@/core/api/admin/messages';
import * as operations from '@/core/api/admin/operations';
import type * as stories from '@/core/api/admin/stories';
import { blankJeweler } from '../../chamber/members/record';
import { admin, asAdmin, type Calls, PASSWORDS, stage, storyId, token } from './stage';

const memberId = () => stage.world.members.jewelers.add(blankJeweler('Akçam Takı')).id;
const inquiryId = () => stage.world.inbox.inquiries.all()[0]!.id;
const tomorrow = () => stage.world.now() + 86_400_000;

export const adminCalls: Calls<typeof accounts & typeof messages & typeof operations & typeof stories> = {
  gizliHesapMi: null,
  sifirlananCalisanlar: null,
  istatistikV2Al: null,

  adminLogin: () => ['yonetici', PASSWORDS.yonetici, 'superadmin'],
  adminCikis: asAdmin,
  adminTumCihazlardanCik: asAdmin,
  changeAdminPassword: () => [token('sekreter'), 2, 'yeni-sifre', PASSWORDS.yonetici],
  getMyAdminUsers: asAdmin,
  addMyAdminUser: asAdmin,
  async deleteMyAdminUser() {
    await accounts.addMyAdminUser(admin());
    return [admin(), stage.world.accounts.admins.all().at(-1)!.id];
  },

  getAdminJewelers: asAdmin,
  createJeweler: () => [admin(), { name: 'Defne Sarraf' }],
  updateJeweler: () => [admin(), memberId(), { active: true }],
  deleteJeweler: () => [admin(), memberId()],
  renewPremium: () => [admin(), 3],
  async uyeligiBirYilUzat() {
    const members = await accounts.getAdminJewelers(admin());
    return [admin(), members.find(({ membership }) => membership === 'standart')!];
  },
  resetKuyumcuAnaSifre: () => [admin(), memberId()],
  resetKuyumcuAnaSifreAyrinti: () => [admin(), memberId()],
  vekaletenGir: () => [admin(), 1],
  getJewelersStats: asAdmin,
  getUpcomingRenewals: () => [admin(), 30, true],

  getPaketAyarlari: asAdmin,
  setPaketAyarlari: () => [admin(), { standart: { vitrin: 15 } }],
  getListeFiyat: asAdmin,
  setListeFiyat: () => [admin(), { standart: 7000 }],
  setMobilAyar: () => [admin(), { paylasimHerkese: false }],
  getPanoAyar: asAdmin,
  setPanoAyar: () => [admin(), false],

  getInquiries: asAdmin,
  markInquiryRead: () => [admin(), inquiryId()],
  deleteInquiry: () => [admin(), inquiryId()],
  getAdminActivity: asAdmin,

  getAdminAnnouncements: asAdmin,
  createJewelerAnnouncement: () => [admin(), { title: 'Toplantı', content: 'Cuma günü.', annType: 'bilgi' }],
  createPublicAnnouncement: () => [admin(), { title: 'Fuar', content: 'Saathane meydanında.' }],
  setAnnouncementActive: () => [admin(), 1, false],
  adminHikayeler: asAdmin,
  adminHikayeOzet: () => [admin(), { bugunGizli: true }],
  adminHikayeKarar: () => [admin(), storyId(), true],
  adminHikayeEkle: () => [admin(), { tur: 'oda', baslik: 'Fuar', aciklama: '', gun: 3 }],
  adminHikayeSil: () => [admin(), storyId()],

  yonetimDurum: asAdmin,
  fiyatSesiAyarla: () => [admin(), 'gong'],
  surumDurum: asAdmin,
  surumAyarla: () => [admin(), { latestVersion: '9.0.0' }],
  gunlukOzetDurum: asAdmin,
  gunlukOzetAyarla: () => [admin(), 'pazar', true, '10:30'],
  bildiriDurum: asAdmin,
  bildiriAyarla: () => [admin(), { acik: true, metin: 'Bayramda kapalıyız.', tur: 'bilgi' }],
  herkeseBildirimGonder: () => [admin(), 'Fuar', 'Yarın başlıyor.'],
  bildirimZamanla: () => [admin(), 'Fuar', 'Bugün başlıyor.', tomorrow()],
  zamanliBildirimler: asAdmin,
  async zamanliBildirimIptal() {
    const { id } = await operations.bildirimZamanla(admin(), 'Fuar', 'Bugün başlıyor.', tomorrow());
    return [admin(), Number(id)];
  },
  istatistikGetir: asAdmin,
};
