// The database's code, apart from the room's other door: it is loaded with the first wallet that syncs.
export { createEvoluStorageFactory, type DatabasePlatform } from './evoluStorage';
