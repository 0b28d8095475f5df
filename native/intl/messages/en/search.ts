export default {
  clear: 'Clear the search',
  noResults: 'Nothing found',
  open: 'Search',
  placeholder: 'Search',
};
