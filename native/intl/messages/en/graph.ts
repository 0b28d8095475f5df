export default {
  timeSwitch: {
    label: 'Time span',
    day: '1d',
    week: '1w',
    month: '1m',
    sixMonths: '6m',
    year: '1y',
    all: 'All',
  },
  line: 'The value over time',
  loading: 'Reading your history',
  loadingTakesLong: 'This takes longer than usual. Leave your Korvel connected.',
  error: {
    title: 'Your history could not be read. Your balance is not affected.',
    button: 'Try again',
  },
};
