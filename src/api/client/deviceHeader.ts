import { getDeviceInfo } from '@/platform/deviceInfo';
import type { DeviceInfo } from '@/platform/deviceInfo/types';
import { crashReporter } from '@/platform/reports/crashReporter';

/** Headers must be ASCII, which names of manufacturers and models aren't always. */
const toAscii = (json: string) =>
  json.replace(/[\u007f-\uffff]/g, (unit) => `\\u${unit.charCodeAt(0).toString(16).padStart(4, '0')}`);

/** Describes the device that requests a session. If that fails, the request is sent without this header. */
export async function getDeviceHeader(): Promise<Record<string, string>> {
  let info: DeviceInfo | undefined;
  try {
    info = await getDeviceInfo();
    const device = toAscii(JSON.stringify(info));
    JSON.parse(device);
    return { device };
  } catch {
    crashReporter.report('Error', 'JSON.parse() error', {
      severity: 'error',
      context: 'Device header string cannot be parsed to JSON',
      metadata: { device: { ...info } },
    });
    return {};
  }
}
