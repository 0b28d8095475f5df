// The library's schemas with texts of this app. They hold only for what is made after them, and bundles
// load each module as late as they can: so nobody gets at the one without the other.
import * as yup from 'yup';

// Ids of texts: the fields translate them when they show them.
yup.setLocale({
  mixed: { required: 'forms.errors.mixed.required' },
  string: { max: 'forms.errors.string.max' },
});

export { yup };
