export default {
  error: {
    restrictedTitle: 'Trading isn’t available where you are',
    tradingTypeDisabledTitle: '“{tradingType}” is switched off for now',
  },
};
