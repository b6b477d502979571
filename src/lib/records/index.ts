export * from './campaigns';
export * from './draws';
export * from './forums';
export * from './newspapers';
export * from './reply';
export * from './site';
export * from './users';
