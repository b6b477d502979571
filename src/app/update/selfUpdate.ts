import { openLink } from '@/ui/openLink';

/** Gets a new version. */
export const downloadAndInstallApk = async (address: string) => {
  await openLink(address);
};
