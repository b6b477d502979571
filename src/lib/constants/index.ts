export * from './countries';
export * from './draws';
export * from './menus';
export * from './rooms';
export * from './texts';
