import { props } from './props';
import { shapes } from './shapes';

/** All pictures that effects are put together from. */
export const pictures = { ...shapes, ...props };
export type PictureName = keyof typeof pictures;
