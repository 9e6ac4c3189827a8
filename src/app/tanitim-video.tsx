export { TanitimVideoEkrani as default } from '@/settings/intro/video';
