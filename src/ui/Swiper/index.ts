export { Swiper } from './Swiper';
export type { SwiperHandle } from './types';
