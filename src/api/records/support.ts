import type { DeviceInfo } from '@/platform/deviceInfo/types';

/** A report to the service's support. Other fields are sent in the order of the object's keys. */
export type SupportTicket = {
  /** URIs of photos on the device. */
  attachments: string[];
  metadata: DeviceInfo;
  [field: string]: string | number | boolean | string[] | DeviceInfo;
};
