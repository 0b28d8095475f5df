import type { Translated } from '../../catalogue';
import type english from '../en/biometrics';

export default {
  prompt: 'Abrir o Velto',
  overlay: {
    title: 'O Velto está bloqueado',
    subtitle: 'Mostre de novo o dedo ou o rosto. O código do próprio celular também o abre.',
    unlock: 'Desbloquear',
  },
  biometricsUnavailableAlert: {
    title: 'Seu celular ainda não conhece você',
    description:
      'Cadastre sua digital ou seu rosto nos ajustes do celular. Depois você pode ativar o bloqueio.',
  },
} satisfies Translated<typeof english>;
