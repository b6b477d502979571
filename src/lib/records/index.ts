export * from './draws';
export * from './forums';
export * from './newspapers';
export * from './ownComments';
export * from './reply';
export * from './site';
export * from './users';
