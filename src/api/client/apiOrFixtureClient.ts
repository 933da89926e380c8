import type { ApisauceInstance } from 'apisauce';

import { configuration } from '@/platform/configuration';

import { apiClient } from './apiClient';
import { fixtureClient } from './fixtureClient';

type Client = Pick<ApisauceInstance, 'get' | 'post' | 'put' | 'patch' | 'delete'>;

/** For the few groups of requests that a build can answer from samples instead of the service. */
export const apiOrFixtureClient: Client = configuration.qv.useFixtures
  ? { ...fixtureClient, patch: fixtureClient.put, delete: fixtureClient.put }
  : apiClient;
