export default {
  errors: {
    mixed: { required: 'This is needed.' },
    string: { max: 'This is too long.' },
  },
};
