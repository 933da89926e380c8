import { sendMessage } from '../messages/sendMessage';

export const getMessages = () => jest.mocked(sendMessage).mock.calls.map(([{ message }]) => message);
