import type { ApisauceInstance } from 'apisauce';

import { configuration } from '@/platform/configuration';

import { apiClient } from './apiClient';
import { fixtureClient } from './fixtureClient';

type Client = Pick<ApisauceInstance, 'get' | 'post' | 'put' | 'patch' | 'delete'>;

export const apiOrFixtureClient: Client = configuration.qv.useFixtures
  ? { ...fixtureClient, patch: fixtureClient.put, delete: fixtureClient.put }
  : apiClient;
