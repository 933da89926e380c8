import type { ReactNode } from 'react';

import { Bold } from '@/design-system/text/Bold';
import { InlineLink } from '@/design-system/text/InlineLink';
import { Italic } from '@/design-system/text/Italic';
import { Text, type TextProps } from '@/design-system/text/Text';
import { openExternalUrl } from '@/platform/openExternalUrl';
import { isOpenableLink } from '@/utils/links';
import { decodeHtmlEntities } from '@/utils/texts/htmlEntities';

import { getListItems, getPlainBBCode, parseBBCode, type BBCodeElement, type BBCodeNode } from './parseBBCode';

const BULLET = '\n• ';

type BBCodeTextProps = Omit<TextProps, 'children'> & { children?: string };

export const BBCodeText = ({ children = '', ...rest }: BBCodeTextProps) => (
  <Text {...rest}>{renderNodes(parseBBCode(children))}</Text>
);

const renderNodes = (nodes: BBCodeNode[]): ReactNode[] =>
  nodes.map((node, index) => (typeof node === 'string' ? node : <Element key={index} {...node} />));

function Element({ tag, value, content }: BBCodeElement) {
  switch (tag) {
    case 'b':
    case 'code':
      return <Bold>{renderNodes(content)}</Bold>;
    case 'i':
    case 'quote':
      return <Italic>{renderNodes(content)}</Italic>;
    case 'url':
    case 'img':
      return <UrlLink url={value || getPlainBBCode(content)}>{renderNodes(content)}</UrlLink>;
    case 'list':
      return (
        <Text>
          {getListItems(content).map((item, index) =>
            item.isItem ? (
              <Text key={index}>
                {BULLET}
                {renderNodes(item.content)}
              </Text>
            ) : (
              renderNodes(item.content)
            ),
          )}
        </Text>
      );
    case '*':
      return <Text>{BULLET}</Text>;
  }
}

function UrlLink({ url, children }: { url: string; children: ReactNode }) {
  const open = () => {
    const target = decodeHtmlEntities(url)
      .trim()
      .replace(/^www\./i, 'https://$&');
    if (isOpenableLink(target)) openExternalUrl(target).catch(() => undefined);
  };
  return <InlineLink onPress={open}>{children}</InlineLink>;
}
