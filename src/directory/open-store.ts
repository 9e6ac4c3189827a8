import { router } from 'expo-router';

export const magazayiAc = (id: string): void => router.push({ pathname: '/magaza/[id]', params: { id } });
