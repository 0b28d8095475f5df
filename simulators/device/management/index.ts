/*
 * Joins four handler tables into one; for a repeated name the later table wins.
 */
import type { Handlers } from '../call';
import { security } from './security';
import { session } from './session';
import { settings } from './settings';
import { setup } from './setup';

export const management: Handlers = { ...session, ...settings, ...setup, ...security };
