export default {
  tokenSelection: {
    searchPlaceholder: 'Search for a token',
    listFailed: 'The list of tokens could not be loaded.',
    enterByHand: 'Enter a token by hand',
  },
};
