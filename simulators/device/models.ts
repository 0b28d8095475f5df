import type { VersionArray } from '@korvel/utils';

export type Model = 'QA10' | 'QB20' | 'QC20' | 'QD31' | 'QE30' | 'QF30';

export type ModelFacts = {
  name: string;
  /** `Features` call the model this. */
  model: string;
  generation: 1 | 2;
  /** A model has buttons below a small display, or a display to touch. */
  input: 'buttons' | 'touch';
  protocol: 'v1' | 'khp';
  /** These chips can prove who made the device. */
  proofs: readonly ('optiga' | 'tropic' | 'mcu')[];
  firmware: VersionArray;
  bootloader: VersionArray;
  /** The firmware's place in memory has so many bytes: the rest is filled up before hashing. */
  firmwareSpace: number;
  homescreen: { width: number; height: number; format: 'Toif' | 'Jpeg' | 'ToiG' };
  colors: number;
};

const small = { width: 128, height: 64, format: 'ToiG' } as const;
const touch = { width: 240, height: 240, format: 'Jpeg' } as const;

export const MODELS: Record<Model, ModelFacts> = {
  QA10: {
    name: 'Zenta 1',
    model: '1',
    generation: 1,
    input: 'buttons',
    protocol: 'v1',
    proofs: [],
    firmware: [1, 13, 1],
    bootloader: [1, 12, 1],
    firmwareSpace: 0xf0000,
    homescreen: small,
    colors: 0,
  },
  QB20: {
    name: 'Zenta 2',
    model: '2',
    generation: 2,
    input: 'touch',
    protocol: 'v1',
    proofs: [],
    firmware: [2, 12, 1],
    bootloader: [2, 1, 10],
    firmwareSpace: 0x1a0000,
    homescreen: touch,
    colors: 0,
  },
  QC20: {
    name: 'Zenta 3',
    model: '3',
    generation: 2,
    input: 'buttons',
    protocol: 'v1',
    proofs: ['optiga'],
    firmware: [2, 12, 1],
    bootloader: [2, 1, 10],
    firmwareSpace: 0x1a0000,
    homescreen: small,
    colors: 5,
  },
  QD31: {
    name: 'Zenta 3',
    model: '3',
    generation: 2,
    input: 'buttons',
    protocol: 'v1',
    proofs: ['optiga'],
    firmware: [2, 12, 1],
    bootloader: [2, 1, 10],
    firmwareSpace: 0x1a0000,
    homescreen: small,
    colors: 5,
  },
  QE30: {
    name: 'Zenta 5',
    model: '5',
    generation: 2,
    input: 'touch',
    protocol: 'v1',
    proofs: ['optiga'],
    firmware: [2, 12, 1],
    bootloader: [2, 1, 10],
    firmwareSpace: 0x1a0000,
    homescreen: touch,
    colors: 5,
  },
  QF30: {
    name: 'Zenta 7',
    model: '7',
    generation: 2,
    input: 'touch',
    protocol: 'khp',
    proofs: ['optiga', 'tropic', 'mcu'],
    firmware: [2, 12, 1],
    bootloader: [2, 2, 1],
    firmwareSpace: 0x342000,
    homescreen: { width: 380, height: 520, format: 'Jpeg' },
    colors: 4,
  },
};
