/** For links from members, messages and the assistant: other schemes could trigger an action in another app. */
export const isOpenableLink = (address: string) => /^(https?:\/\/|mailto:)\S/i.test(address);
