/** All instruments, for one import. */
export * from './instruments/filters';
export * from './instruments/loudness';
export * from './instruments/modal';
export * from './instruments/percussion';
export * from './instruments/rooms';
export * from './instruments/signal';
export * from './instruments/spectrum';
export * from './instruments/strings';
export * from './instruments/voices';
