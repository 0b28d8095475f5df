export default {
  copiedToClipboard: 'Copied',
  longPressCopies: 'Press long to copy',
};
