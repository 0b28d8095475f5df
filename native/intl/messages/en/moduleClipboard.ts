export default {
  copiedToClipboard: 'Copied',
};
