import { act, fireEvent, screen } from '@testing-library/react-native';
import { Alert } from 'react-native';

import { track } from '@/analytics/testing/track';
import { renderWith } from '@/design-system/testing/renderWith';
import type { DeviceInfo } from '@/platform/deviceInfo/types';
import { mailComposer } from '@/platform/mailComposer';
import { openExternalUrl } from '@/platform/openExternalUrl';
import { FORUM_URL, SUPPORT_URL } from '@/platform/webUrls';
import { appStore } from '@/store/testing/appStore';

import { ContactUs } from './ContactUs';
import { writeMailBody } from './writeMailBody';

jest.mock('@/platform/openExternalUrl', () => ({ openExternalUrl: jest.fn() }));
jest.mock('@/platform/mailComposer', () => ({ mailComposer: { isAvailable: jest.fn(), compose: jest.fn() } }));

const isAvailable = jest.mocked(mailComposer.isAvailable);

const press = (name: string) => act(async () => fireEvent.press(screen.getByText(name)));

beforeEach(() => {
  jest.clearAllMocks();
  isAvailable.mockResolvedValue(true);
  renderWith(appStore, <ContactUs />);
});

it.each([
  ['Browse our Help Topics', SUPPORT_URL, 'Browse Help Topics'],
  ['As discussed in Adding New Wines', `${SUPPORT_URL}article/19-adding-new-wines`, 'Adding New Wines'],
  ['Propose wine data corrections on our discussion board ', FORUM_URL, 'Wine Data Corrections on Discussion Board'],
  ['Post comments and questions on our Support Forum', FORUM_URL, 'Support Forum'],
])('opens the page behind "%s"', async (text, link, label) => {
  await press(text);
  expect(openExternalUrl).toHaveBeenCalledWith(link);
  expect(track).toHaveBeenCalledWith('press contact us link', expect.objectContaining({ label, link }));
});

it.each([
  ['Contact Us', 'Quorvel Support<support@quorvel.com>', 'Request for help with Quorvel from App'],
  ['support@quorvel.com', 'Quorvel Support<support@quorvel.com>', 'Support Request'],
  ['wines@quorvel.com', 'Quorvel Wine Team<wines@quorvel.com>', 'Wine Data Correction(s) Suggestion'],
  ['editors@quorvel.com', 'Quorvel Editors<editors@quorvel.com>', 'Wine Data Correction(s) Suggestion'],
])('opens one e-mail for two quick presses on "%s"', async (text, recipient, subject) => {
  await press(text);
  await press(text);
  const body = expect.stringContaining('iUser: User is not logged in');
  expect(jest.mocked(mailComposer.compose).mock.calls).toEqual([[{ recipient, subject, body }]]);
});

it('shows a message if the device has no mail app', async () => {
  const alert = jest.spyOn(Alert, 'alert').mockImplementation();
  isAvailable.mockResolvedValue(false);
  await press('Contact Us');
  expect(alert).toHaveBeenCalledWith('Mail not available');
  expect(mailComposer.compose).not.toHaveBeenCalled();
});

it('includes the member and the device in the e-mail to support', () => {
  const device: DeviceInfo = { os: 'android', osVersion: '15', model: 'Tab {7}', appId: 'a1' };
  const indent = ' '.repeat(18);
  expect(writeMailBody(device, 101).split('\n')).toEqual([
    'Type your message here...',
    '',
    '',
    `${indent}Info that QV wants to know:`,
    `${indent}==========================`,
    `${indent}iUser: 101`,
    `${indent}==========================`,
    indent,
    '  appId: a1,',
    '  model: Tab 7,',
    '  brand: null,',
    '  manufacturer: null,',
    '  os: android,',
    '  osName: null,',
    '  osVersion: 15',
    '',
  ]);
});
