/** For links from members, messages and the assistant: other schemes could trigger an action in another app. */
export const isOpenableLink = (url: string) => /^(https?:\/\/|mailto:)\S/i.test(url);
