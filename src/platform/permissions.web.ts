import type { PermissionName, PermissionState } from './permissions';

/** Pages save files by downloading them, for which a browser asks by itself. */
export const requestPermission = async (_name: PermissionName) => true;
export const requestPermissions = async (_names: PermissionName[]) => true;
export const storagePermission = async (): Promise<PermissionState> => 'granted';
