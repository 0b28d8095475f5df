export default {
  zeroApyBadge: 'Earns nothing',
};
