import { HStack, Text, VStack } from '@velto-native/atoms';
import { Link } from '@velto-native/link';
import type { TypographyVariant } from '@velto-native/theme';
import { Fragment, type ReactNode, useMemo } from 'react';
import { type MarkdownNode, readMarkdown } from './markdownTree';

const headings: Record<string, TypographyVariant> = {
  h1: 'headline-md',
  h2: 'headline-sm',
  h3: 'body-md-strong',
};

const plainText = (nodes: readonly MarkdownNode[]): string =>
  nodes.map(({ token, children }) => token.content + plainText(children)).join('');

const Mark = ({ number }: { number?: number }) => (
  <Text variant="body-sm" aria-hidden={number === undefined}>
    {number === undefined ? '•' : `${number}.`}
  </Text>
);

/** Words within a line; pictures are left out, because they would have to be fetched from somewhere. */
const inline: Record<string, (node: MarkdownNode) => ReactNode> = {
  strong: ({ children }) => <Text variant="body-sm-strong">{draw(children)}</Text>,
  em: ({ children }) => <Text style={{ fontStyle: 'italic' }}>{draw(children)}</Text>,
  link: ({ token, children }) => (
    <Link
      isUnderlined
      textVariant="body-sm"
      href={String(token.attrGet('href') ?? '')}
      label={plainText(children)}
    />
  ),
  softbreak: () => ' ',
  hardbreak: () => '\n',
  image: () => null,
};

const blocks: Record<string, (node: MarkdownNode) => ReactNode> = {
  heading: ({ token, children }) => (
    <Text role="heading" variant={headings[token.tag] ?? 'body-md-strong'}>
      {draw(children)}
    </Text>
  ),
  paragraph: ({ children }) => <Text variant="body-sm">{draw(children)}</Text>,
  bullet_list: ({ children }) => <VStack spacing="sp4">{draw(children)}</VStack>,
  ordered_list: ({ token, children }) => (
    <VStack spacing="sp4">
      {children.map((item, place) => drawItem(item, Number(token.attrGet('start') ?? 1) + place))}
    </VStack>
  ),
  list_item: (node) => drawItem(node),
  blockquote: ({ children }) => (
    <VStack spacing="sp8" paddingLeft="sp16">
      {draw(children)}
    </VStack>
  ),
};

const drawItem = ({ token, children }: MarkdownNode, number?: number) => (
  <HStack key={token.map?.[0]} spacing="sp8">
    <Mark number={number} />
    <VStack flex={1} spacing="sp4">
      {draw(children)}
    </VStack>
  </HStack>
);

const draw = (nodes: readonly MarkdownNode[]): ReactNode =>
  nodes.map((node, place) => {
    const write = blocks[node.type] ?? inline[node.type] ?? (({ token }) => token.content);
    // biome-ignore lint/suspicious/noArrayIndexKey: parts of a text have no other name
    return <Fragment key={place}>{write(node)}</Fragment>;
  });

/** A text written in Markdown, in the app's own type and colours. */
export function MarkdownText({ markdown }: { markdown: string }) {
  const nodes = useMemo(() => readMarkdown(markdown), [markdown]);
  return <VStack spacing="sp12">{draw(nodes)}</VStack>;
}
