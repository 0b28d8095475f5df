export default {
  clear: 'Clear the search',
};
