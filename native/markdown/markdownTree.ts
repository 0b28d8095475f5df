import MarkdownIt, { type Token } from 'markdown-it';

/** A part of the text with its parts: markdown-it tells where each begins and ends. */
export type MarkdownNode = { type: string; token: Token; children: MarkdownNode[] };

const reader = new MarkdownIt();

export function readMarkdown(markdown: string): MarkdownNode[] {
  const root: MarkdownNode[] = [];
  const open = [root];
  const add = (token: Token) => {
    const siblings = open.at(-1) ?? root;
    if (token.nesting < 0) return void open.pop();
    const node = { type: token.type.replace(/_open$/, ''), token, children: [] };
    siblings.push(node);
    if (token.nesting > 0) open.push(node.children);
  };
  for (const token of reader.parse(markdown, {}))
    if (token.children) for (const child of token.children) add(child);
    else add(token);
  return root;
}
