import { sendMessage } from '../messages/sendMessage';

/** The texts that the member was shown, in a test that puts a mock in the place of `sendMessage`. */
export const getMessages = () => jest.mocked(sendMessage).mock.calls.map(([{ message }]) => message);
