import { reloadAppAsync, requireOptionalNativeModule } from 'expo';

export type ApkInstaller = {
  /** Where a download may go, the best place first. */
  downloadDirectories(): string[];
  canRequestPackageInstalls(): boolean;
  /** Opens the system's page for that permission. */
  requestInstallPermission(): void;
  /** Starts the system's installer; false when the file holds no version of this app. */
  installApk(path: string): Promise<boolean>;
};

/** The app's own native module; a browser has none. */
export const apkInstaller = requireOptionalNativeModule<ApkInstaller>('ApkInstaller');

export const restartApp = () =>
  reloadAppAsync('A new version may be installed').catch(error => console.warn('The app goes on as it is:', error));
