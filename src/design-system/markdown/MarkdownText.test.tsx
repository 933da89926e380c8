import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Linking, StyleSheet } from 'react-native';

import { track } from '@/analytics/testing/track';
import { sentRecords } from '@/platform/reports/sentRecords';

import { MarkdownText } from './MarkdownText';
import { readMarkdown } from './readMarkdown';

const openURL = jest.spyOn(Linking, 'openURL');
const pressLink = () => act(async () => fireEvent.press(screen.getByText('View'), { preventDefault: () => {} }));

beforeEach(() => {
  openURL.mockReset().mockResolvedValue(true);
  sentRecords.length = 0;
});

it('opens a link outside the app and tracks it', async () => {
  render(
    <MarkdownText onPressLinkAnalyticsMeta={{ screen_name: 'insights', action: 'read' }}>
      {'A [View](https://example.com/a?b=1&amp;c=2) of it'}
    </MarkdownText>,
  );
  await pressLink();
  expect(openURL).toHaveBeenCalledWith('https://example.com/a?b=1&c=2');
  expect(track).toHaveBeenCalledWith('press web link', {
    link: 'https://example.com/a?b=1&c=2',
    action: 'read',
    entity: 'weblink',
    screen_name: 'insights',
  });
});

it('passes links to the caller’s handler instead of opening them', async () => {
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
])('reports a link %s as a failure, without tracking it', async (_, target, failure) => {
  if (failure) openURL.mockRejectedValue(failure);
  render(<MarkdownText>{`[View](${target})`}</MarkdownText>);
  await pressLink();
  expect(openURL).toHaveBeenCalledTimes(failure ? 1 : 0);
  expect(track).not.toHaveBeenCalled();
  expect(sentRecords).toMatchObject([
    { details: [{ message: expect.stringMatching(/^Error opening MarkdownText link\.\n\nError: /) }] },
  ]);
  // The link may be private.
  expect(JSON.stringify(sentRecords)).not.toContain(target);
});

it('renders every kind of element', () => {
  const source =
    '# Top\n\nFor ~$20 (~€18)\n\nOne **bold** &#38; `code`\n\n1. first\n   - inner\n\n| Head |\n|---|\n| cell |\n\n> said\n\n---\n\n<p>raw</p>\n';
  render(<MarkdownText variant="bodySmall">{source}</MarkdownText>);
  expect(screen.root).toHaveTextContent('TopFor ~$20 (~€18)One bold & code1.first•innerHeadcellsaidraw');
  expect(screen.getByRole('header')).toHaveTextContent('Top');
  const bold = StyleSheet.flatten(screen.getByText('bold').props.style);
  expect(bold).toMatchObject({ fontFamily: 'Inter_600SemiBold' });
  expect(bold).not.toHaveProperty('fontWeight');
});

it('loads only allowed images, and shows the description of others', () => {
  const source = 'See ![the label](https://here.example/?a=1&amp;b=2) and ![a spy](https://there.example/?cellar=1).';
  render(<MarkdownText canLoadPicture={(url) => url === 'https://here.example/?a=1&b=2'}>{source}</MarkdownText>);
  expect(screen.getAllByLabelText(/./).map(({ props }) => props.accessibilityLabel)).toEqual(['the label']);
  expect(screen.root).toHaveTextContent('See and a spy.');
});

it('converts Markdown to plain text for screen readers', () => {
  const source =
    '## Top\n\nOne **bold** &amp; [View](42)\n\n- [x] first\n  1. inner\n\n| Wine | Year |\n|---|---|\n| *Quill* | 2015 |\n\n---\n<b>raw</b>';
  expect(readMarkdown(source)).toBe('Top\nOne bold &amp; View\nfirst\ninner\nWine, Year\nQuill, 2015\nraw');
});
