export { connectInitThunk } from './connectInit';
