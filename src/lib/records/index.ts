export * from './discover';
export * from './draws';
export * from './forums';
export * from './messages';
export * from './newspapers';
export * from './reply';
export * from './site';
export * from './users';
