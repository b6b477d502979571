export * from './draws';
export * from './forums';
export * from './market';
export * from './newspapers';
export * from './reply';
export * from './site';
export * from './users';
