export { ZekatEkrani as default } from '@/savings/zakat/screen';
