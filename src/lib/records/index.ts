export * from './draws';
export * from './forums';
export * from './newspapers';
export * from './reply';
export * from './search';
export * from './site';
export * from './users';
export * from './wallet';
