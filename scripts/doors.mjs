// A door that offers only what other rooms take leaves everything behind it free to change.
import { existsSync, readFileSync } from 'node:fs';
import { listSources, namedRoom, readFloorPlan, roomOf } from './imports.mjs';

const LIST =
  /\b(?:import|export)\s+(?:type\s+)?(?:\w+\s*,\s*)?\{([^}]*)\}(?:\s+from\s+'([^']+)')?/g;
/** A room taken as a whole, or while the app runs: which of its names are meant stands elsewhere. */
const WHOLE =
  /\b(?:import|require)\(\s*'([^']+)'|\*\s+as\s+\w+\s+from\s+'([^']+)'|\sfrom\s+'([^']+\/loader)'/g;

const readNames = (list) =>
  list
    .replace(/\/\/.*$|\/\*.*?\*\//gm, '')
    .split(',')
    .map((one) => one.trim().replace(/^type\s+/, ''))
    .filter(Boolean);
const nameInside = (name) => name.split(/\s+as\s+/)[0];
const nameOutside = (name) => name.split(/\s+as\s+/).pop();

/** The names that a room's sources take from the doors of others, each as "room name". */
export function listTaken(own, text) {
  const taken = new Set();
  const take = (specifier, names) => {
    const target = specifier && namedRoom(specifier);
    if (!target || target.room === own || (target.door && target.door !== 'loader')) return;
    for (const name of names) taken.add(`${target.room} ${name}`);
  };
  for (const [, list, from] of text.matchAll(LIST)) take(from, readNames(list).map(nameInside));
  const whole = new Set([...text.matchAll(WHOLE)].map(([, ...found]) => found.find(Boolean)));
  const words = whole.size ? new Set(text.match(/\w+/g)) : [];
  for (const specifier of whole) take(specifier, words);
  return taken;
}

/** The names that a door lists. */
export const listOffered = (text) =>
  [...text.matchAll(LIST)]
    .filter(([statement]) => statement.startsWith('export'))
    .flatMap(([, list]) => readNames(list).map(nameOutside));

const findDoor = (room) =>
  [`${room}/index.ts`, `${room}/index.tsx`].find((file) => existsSync(file));

/** What no other room takes of a door, by the door's file. */
export function findIdleNames(room) {
  const rooms = [...readFloorPlan(readFileSync('ARCHITECTURE.md', 'utf8')).keys()];
  const texts = new Map(rooms.map((one) => [one, []]));
  for (const file of listSources()) texts.get(roomOf(file))?.push(readFileSync(file, 'utf8'));
  const taken = new Set(
    [...texts].flatMap(([own, files]) => [...listTaken(own, files.join('\n'))]),
  );
  const idle = new Map();
  for (const one of rooms.filter((name) => name !== 'app' && (!room || name === room))) {
    const door = findDoor(one);
    const names = door ? listOffered(readFileSync(door, 'utf8')) : [];
    const unused = names.filter((name) => !taken.has(`${one} ${name}`));
    if (unused.length) idle.set(door, unused);
  }
  return idle;
}

export const checkDoors = (room) =>
  [...findIdleNames(room)].map(
    ([door, names]) => `${door} offers what no other room takes: ${names.join(', ')}`,
  );
