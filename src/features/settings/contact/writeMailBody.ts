import type { DeviceInfo } from '@/platform/deviceInfo/types';

const INDENT = ' '.repeat(18);
const RULE = `${INDENT}${'='.repeat(26)}`;

function describeDevice(device: DeviceInfo) {
  const lines = {
    appId: device.appId ?? null,
    // These two are omitted if undefined. The support team expects all the other lines.
    appVersion: device.appVersion,
    name: device.name,
    model: device.model ?? null,
    brand: device.brand ?? null,
    manufacturer: device.manufacturer ?? null,
    os: device.os,
    osName: device.osName ?? null,
    osVersion: device.osVersion ?? null,
  };
  return JSON.stringify(lines, null, 2).replace(/[{}"]/g, '');
}

/** Space for the member's message, followed by the details that the support team needs. */
export const writeMailBody = (device: DeviceInfo, iUser?: number) =>
  [
    'Type your message here...',
    '',
    '',
    `${INDENT}Info that QV wants to know:`,
    RULE,
    `${INDENT}iUser: ${iUser || 'User is not logged in'}`,
    RULE,
    `${INDENT}${describeDevice(device)}`,
  ].join('\n');
