/** The member's settings on the device. Read them each time: they can change while the app is open. */
export type DeviceLocale = {
  /** The full tag of the preferred locale, such as "de-CH". */
  getExpoLocale: () => string | undefined;
  getDeviceTimeZone: () => string | undefined;
};
