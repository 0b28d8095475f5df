// The rivals in benchmarks are Node.js libraries.
export { Buffer } from 'buffer';
