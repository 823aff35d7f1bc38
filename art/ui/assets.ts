import type { Source } from '../pipeline/source';
import { kitFrames } from './kit';

export const ui: Source[] = [{ kind: 'atlas', bundle: 'basic', path: 'atlas/common', frames: { ...kitFrames } }];
