import type { Translated } from '../../catalogue';
import type english from '../en/moduleOnboarding';

export default {
  welcome: {
    title: 'Vítejte ve Veltu',
    subtitle: 'Aplikace pro vaši Zentu.',
    keys: 'Klíče zůstávají ve vašem zařízení. Tato aplikace je nikdy neuvidí.',
    confirmation: 'Nic se neodešle, dokud to nepotvrdíte na zařízení.',
    networks: 'Všechny vaše mince a tokeny na jednom místě.',
    start: 'Začít',
    terms: 'Pokračováním přijímáte <terms>podmínky používání</terms>.',
  },
  analyticsConsent: {
    title: 'Pomůžete nám Velto vylepšit?',
    subtitle: 'S vaším svolením nám aplikace řekne, co se používá a co nefunguje.',
    included: 'Které obrazovky se otevírají, a chyby',
    neverIncluded: 'Nikdy vaše zůstatky, adresy ani transakce',
    changeable: 'V nastavení to můžete kdykoli změnit',
    privacy: 'Přečtěte si naše <privacy>zásady ochrany soukromí</privacy>.',
    allow: 'Sdílet údaje o používání',
    decline: 'Nesdílet',
  },
  biometrics: {
    title: 'Zamykat aplikaci?',
    subtitle:
      'Otevře ji váš otisk prstu nebo obličej, takže nikdo jiný s vaším telefonem v ruce neuvidí vaše zůstatky.',
    turnOn: 'Zapnout zámek',
    skip: 'Teď ne',
  },
} satisfies Translated<typeof english>;
