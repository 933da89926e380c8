import type { DeviceInfo } from '@/platform/deviceInfo/types';

/** A report to the service's support. Whatever else it holds travels in the order in which it stands here. */
export type SupportTicket = {
  /** The addresses of photos on the device. */
  attachments: string[];
  metadata: DeviceInfo;
  [field: string]: string | number | boolean | string[] | DeviceInfo;
};
