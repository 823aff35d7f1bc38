/** The kit: what every screen is built from. A screen that needs a look which is missing here lets the kit grow. */
export * from './ActionButton';
export * from './Amounts';
export * from './Auto';
export * from './Choice';
export * from './Dialog';
export * from './Finger';
export * from './Hero';
export * from './looks';
export * from './Options';
export * from './Page';
export * from './Part';
export * from './RedPoint';
export * from './Shortcut';
export * from './Skills';
export * from './Tabs';
export * from './TitleScreen';
export * from './Worker';
