/** Links come from other members, messages and the assistant: anything but a page or a mail address could start another app's action. */
export const isOpenableLink = (address: string) => /^(https?:\/\/|mailto:)\S/i.test(address);
