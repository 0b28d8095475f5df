// What has to hold of the requests of sites after any life.
import type { Visitor } from './sites';

export function* findSiteFaults({ demands, given, lost }: Visitor) {
  yield* lost;
  for (const { name, heard, isLeft, isWrong, txids } of demands) {
    // The site's own library gives up after five minutes.
    const isAnswered = heard && !heard.error?.message.startsWith('Request expired');
    if (!isAnswered && !isLeft) yield `${name} was never answered`;
    if (isWrong) yield `${name} was answered with a wrong signature`;
    if (isLeft && txids.length) yield `${name} was paid for a site that had left`;
    const text = JSON.stringify(heard?.result ?? '');
    const isNamed = /status|signedXDR/.test(text) || txids.some((txid) => text.includes(txid));
    if (heard && !heard.error && txids.length && !isNamed)
      yield `${name} was answered with ${text}`;
  }
  for (const [id, answers] of given)
    if (answers.size > 1) yield `request ${id} got ${answers.size} answers: ${[...answers]}`;
}
