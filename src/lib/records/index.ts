export * from './draws';
export * from './newspapers';
export * from './reply';
export * from './site';
export * from './users';
