import { expect, it } from 'vitest';
import { type MarkdownNode, readMarkdown } from './markdownTree';

const outline = (nodes: readonly MarkdownNode[]): string =>
  nodes
    .map(({ type, token, children }) =>
      children.length ? `${type}(${outline(children)})` : token.content || type,
    )
    .join(' ');

it.each([
  ['# Title', 'heading(Title)'],
  ['One **strong** word', 'paragraph(One  strong(strong)  word)'],
  [
    '- a\n- b\n  - c',
    'bullet_list(list_item(paragraph(a)) list_item(paragraph(b) bullet_list(list_item(paragraph(c)))))',
  ],
  ['3. third', 'ordered_list(list_item(paragraph(third)))'],
  ['[here](https://korvel.example)', 'paragraph(link(here))'],
  ['<b>raw</b>', 'paragraph(<b>raw</b>)'],
  ['[x](javascript:alert(1))', 'paragraph([x](javascript:alert(1)))'],
])('reads %j as %s', (markdown, parts) => {
  expect(outline(readMarkdown(markdown))).toBe(parts);
});
