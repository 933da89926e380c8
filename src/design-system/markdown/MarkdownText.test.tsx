import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Linking, StyleSheet } from 'react-native';

import { track } from '@/analytics/testing/track';
import { sentRecords } from '@/platform/sentRecords';

import { MarkdownText } from './MarkdownText';

const openURL = jest.spyOn(Linking, 'openURL');
const pressLink = () => act(async () => fireEvent.press(screen.getByText('View'), { preventDefault: () => {} }));

beforeEach(() => {
  openURL.mockReset().mockResolvedValue(true);
  sentRecords.length = 0;
});

it('opens a link outside the app and reports it', async () => {
  render(
    <MarkdownText onPressLinkAnalyticsMeta={{ screen_name: 'insights', action: 'read' }}>
      {'A [View](https://example.com/a) of it'}
    </MarkdownText>,
  );
  await pressLink();
  expect(openURL).toHaveBeenCalledWith('https://example.com/a');
  expect(track).toHaveBeenCalledWith('press web link', {
    link: 'https://example.com/a',
    action: 'read',
    entity: 'weblink',
    screen_name: 'insights',
  });
});

it('leaves links to a caller that wants them', async () => {
  const onPressLink = jest.fn();
  render(<MarkdownText onPressLink={onPressLink}>{'[View](42)'}</MarkdownText>);
  await pressLink();
  expect(onPressLink).toHaveBeenCalledWith('42');
  expect(openURL).not.toHaveBeenCalled();
  expect(track).not.toHaveBeenCalled();
});

it.each([
  ['that would start an action of another app', 'tel:112', undefined],
  ['that nothing can open', 'https://example.com', new Error('No browser')],
])('reports a link %s as a failure only', async (_, target, failure) => {
  if (failure) openURL.mockRejectedValue(failure);
  render(<MarkdownText>{`[View](${target})`}</MarkdownText>);
  await pressLink();
  expect(openURL).toHaveBeenCalledTimes(failure ? 1 : 0);
  expect(track).not.toHaveBeenCalled();
  expect(sentRecords).toMatchObject([
    { details: [{ message: expect.stringContaining(`Error opening MarkdownText link: ${target}.\n\nError: `) }] },
  ]);
});

it('draws every kind of element', () => {
  const source =
    '# Top\n\nOne **bold** &#38; `code`\n\n1. first\n   - inner\n\n| Head |\n|---|\n| cell |\n\n> said\n\n---\n\n<p>raw</p>\n';
  render(<MarkdownText variant="bodySmall">{source}</MarkdownText>);
  expect(screen.root).toHaveTextContent('TopOne bold & code1.first•innerHeadcellsaidraw');
  expect(screen.getByRole('header')).toHaveTextContent('Top');
  const bold = StyleSheet.flatten(screen.getByText('bold').props.style);
  expect(bold).toMatchObject({ fontFamily: 'Inter_600SemiBold' });
  expect(bold).not.toHaveProperty('fontWeight');
});
