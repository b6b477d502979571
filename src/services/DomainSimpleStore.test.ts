import { expect, it } from 'vitest';

import { fakeServices } from '@/testing/fakeServices';

import { DomainSimpleStore } from './DomainSimpleStore';
import { BACKUP_DOMAINS } from './settings';

const services = fakeServices();

it('knows backup addresses also without network', async () => {
  await DomainSimpleStore.requestDomainList('d');
  expect(DomainSimpleStore.backupAddresses).toEqual(BACKUP_DOMAINS);
  expect(BACKUP_DOMAINS).not.toEqual([]);

  services.answer('/domainList/d', { 0: null, 1: { type: 'p', url: 'one' }, 2: { type: 'x', url: 'two' } });
  await DomainSimpleStore.requestDomainList('d');
  expect(DomainSimpleStore.backupAddresses).toEqual(['one']);

  // The next start.
  DomainSimpleStore.setDomainList([]);
  await DomainSimpleStore.recallDomainList();
  services.answer('/domainList/d', '<h1>Welcome to the hotel</h1>');
  await DomainSimpleStore.requestDomainList('d');
  expect(DomainSimpleStore.backupAddresses).toEqual(['one']);
});
