/** Sent to the service with every token request, in this order of fields. */
export type DeviceInfo = {
  appId?: string;
  appVersion?: string;
  name?: string;
  model?: string;
  brand?: string;
  manufacturer?: string;
  os: 'android';
  osName?: string;
  osVersion?: string;
};

/** Distinguishes devices whose cameras differ. */
export type DeviceModel = {
  brand?: string;
  /** Such as "iPhone14,2"; only Apple's devices have one. */
  id?: string;
};
