export { AppsEmbeddingScreen } from './AppsEmbeddingScreen';
