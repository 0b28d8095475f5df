export default {
  numberOfTokens: '{numberOfTokens, plural, one {# token} other {# tokens}}',
};
