export { luminance } from './theme';
