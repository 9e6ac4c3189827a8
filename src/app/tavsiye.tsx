import { later } from '@/later/later';

export default later('TavsiyeScreen');
