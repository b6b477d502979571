export * from './draws';
export * from './forums';
export * from './growth';
export * from './newspapers';
export * from './reply';
export * from './site';
export * from './users';
