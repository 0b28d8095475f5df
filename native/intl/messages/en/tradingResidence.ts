export default {
  locationSettings: {
    title: 'Where do you live?',
    subtitle:
      'Which providers may sell to you or buy from you depends on your country. Nothing else in the app does.',
    country: 'Country',
    searchCountry: 'Search for a country',
    noCountryFound: 'No country of that name',
    selectCountrySubdivisionLabel: 'State or province',
    selectCountrySubdivisionButton: 'Say where exactly',
    confirm: 'Confirm',
    skip: 'Skip for now',
  },
};
