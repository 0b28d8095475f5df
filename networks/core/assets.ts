import type { NetworkAssets, NetworkIcons, VectorImage } from './module';
import type { NetworkSymbol } from './records';

export type Picture = {
  /** Shapes in a space of 32 by 32, without colours of their own. */
  glyph: string;
  color: string;
  /** Where the network has a mark of its own beside the coin's. */
  networkGlyph?: string;
  /** On a testnet: the network whose network icon it shows. */
  mainnet?: string;
};

const svg = (content: string): VectorImage =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="32" height="32" viewBox="0 0 32 32">${content}</svg>\n`;

const drawGlyph = (color: string, glyph: string) => `<g fill="${color}">${glyph}</g>`;

/** A coin is round; one without worth is drawn the other way round, so that nobody takes it for money. */
const drawCoin = ({ color, glyph, mainnet }: Picture): VectorImage =>
  mainnet
    ? svg(
        `<circle cx="16" cy="16" r="15" fill="#fff" stroke="${color}" stroke-width="2"/>${drawGlyph(color, glyph)}`,
      )
    : svg(`<circle cx="16" cy="16" r="16" fill="${color}"/>${drawGlyph('#fff', glyph)}`);

const drawNetwork = ({ color, glyph, networkGlyph = glyph }: Picture): VectorImage =>
  svg(`<rect width="32" height="32" rx="9" fill="${color}"/>${drawGlyph('#fff', networkGlyph)}`);

/** The pictures of a family. Its folder holds the same pictures as files, written by the tests. */
export function createNetworkAssets(
  family: string,
  pictures: Readonly<Record<string, Picture>>,
): Pick<NetworkAssets, 'getIcons' | 'getIconPaths'> {
  const drawn = new Map<string, NetworkIcons>();
  const getPicture = (symbol: string) => pictures[symbol] as Picture;
  const getMainnet = (symbol: string) => getPicture(symbol).mainnet ?? symbol;
  const folder = `networks/${family}/assets`;

  return {
    getIcons: (symbol: NetworkSymbol) => {
      const icons = drawn.get(symbol) ?? {
        coin: drawCoin(getPicture(symbol)),
        network: drawNetwork(getPicture(getMainnet(symbol))),
      };
      drawn.set(symbol, icons);
      return icons;
    },
    getIconPaths: (symbol) => ({
      coin: `${folder}/cryptoIcons/${symbol}.svg`,
      network: `${folder}/networkIcons/${getMainnet(symbol)}.svg`,
    }),
  };
}
