export { connectInitThunk, followLibrary } from './connectInit';
