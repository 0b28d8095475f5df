import type { Translated } from '../../catalogue';
import type english from '../en/moduleDeviceOnboarding';

export default {
  exitAlert: {
    title: '¿Salir de la configuración?',
    description: 'No se pierde nada. Puedes seguir cuando vuelvas a conectar tu Korvel.',
    walletIsLost:
      'Tu Korvel está creando tu monedero. Si sales ahora, tendrás que empezar de nuevo con otro.',
    continueButton: 'Seguir',
    exitButton: 'Salir',
  },
  deviceDisconnectedAlert: {
    title: 'Tu Korvel se ha desconectado',
    description: 'Conéctalo de nuevo para seguir con la configuración.',
    reconnectButton: 'Conectar de nuevo',
  },
  landingScreen: {
    title: 'Configura tu Korvel',
    subtitle:
      'Tarda unos diez minutos. Ten a mano la tarjeta para tu copia de seguridad y un bolígrafo.',
    startButton: 'Empezar',
    differentButton: 'Mi dispositivo es distinto',
  },
  suspiciousDeviceScreen: {
    title: 'No lo uses todavía',
    subtitle:
      'Alguien puede haber tenido este dispositivo en sus manos. Más tarde podría llevarse tus monedas.',
    advice: {
      unplug: 'Desconéctalo y guarda la caja.',
      noWallet: 'No pongas en él ningún monedero, y nunca uses uno que ya viniera con él.',
      write: 'Escríbenos: averiguaremos juntos si es seguro.',
    },
    helpButton: 'Obtener ayuda',
    backButton: 'Al final está todo bien',
  },
  securityCheckScreen: {
    title: '¿Es nuevo de verdad?',
    subtitle: 'Mirar la caja te protege de dispositivos que alguien ha manipulado.',
    yes: 'Sí',
    no: 'No, o no lo sé',
    untrustedReseller: {
      title: 'Viene de un vendedor de confianza',
      description: 'De nuestra propia tienda, o de un vendedor que figura en nuestra web.',
    },
    plasticWrap: {
      title: 'El envoltorio estaba cerrado',
      description: 'Nuestro nombre está impreso por todo el plástico, y nadie lo había abierto.',
    },
    packaging: {
      title: 'La caja estaba intacta',
      description: 'Estaba pegada, y hubo que rasgarla para abrirla.',
    },
    securitySeal: {
      title: 'El sello del conector estaba entero',
      description: 'El pequeño holograma no tenía cortes, suciedad ni restos de pegamento.',
    },
    firmwareAlreadyInstalled: {
      title: 'Ya lo habías usado',
      description: 'Ya tiene firmware. Un dispositivo nuevo viene sin él.',
    },
  },
  firmwareInfoScreen: {
    subtitle:
      'Un dispositivo nuevo viene sin él, para que nadie pueda poner otra cosa en su lugar.',
  },
  confirmFirmwareUpdateScreen: {
    title: 'Hay un firmware más nuevo',
    subtitle: 'La versión {version} está lista para tu Korvel.',
  },
  deviceAuthenticitySuccessScreen: {
    title: 'Tu Korvel es auténtico',
    subtitle: '{deviceName} ha demostrado que lo fabricamos nosotros.',
  },
  deviceTutorialScreen: { title: 'Tu Korvel te enseña cómo funciona', actionLabel: 'Omitir' },
  createOrRecoverScreen: {
    title: '¿Ya tienes un monedero?',
    subtitle:
      'Tráelo aquí con su copia de seguridad, o deja que este dispositivo te cree uno nuevo.',
    createButton: 'Crear un monedero nuevo',
    recoverButton: 'Recuperar desde una copia',
  },
  createWalletLoadingScreen: { title: 'Preparando tu nuevo monedero' },
  walletBackupTutorialScreen: {
    step1: {
      callout: 'La copia de seguridad de tu monedero',
      title: 'Unas palabras en una tarjeta',
      description:
        'Son la llave de tus monedas. Tu dispositivo las muestra una vez, y tú las apuntas.',
    },
    step2: {
      callout: 'Por qué la necesitas',
      title: 'Un dispositivo se puede sustituir; su monedero, solo con la copia',
      risks: { stolen: 'Robado', lost: 'Perdido', damaged: 'Roto' },
    },
    step3: {
      callout: 'Quién conoce las palabras',
      title: 'Solo tu dispositivo y tú',
      description: 'Nadie que te las pida quiere ayudarte. Nosotros nunca las pedimos.',
      device: { title: 'Tu Korvel', description: 'Crea las palabras y las guarda' },
      words: { title: 'Tu tarjeta', description: 'La única copia' },
      app: {
        title: 'Teléfono y ordenador',
        description: 'Nunca las conocen: ni fotos, ni archivos',
      },
    },
    step4: {
      callout: 'Dónde guardarla',
      title: 'Escondida y seca, como una joya',
      description: 'Quien encuentre la tarjeta tiene tus monedas. Quien la pierda puede perderlas.',
    },
    step5: {
      callout: 'Qué copia de seguridad',
      title: 'Esta le va bien a casi todo el mundo',
      description: 'Puedes elegir otra para tu monedero nuevo.',
      changeButton: 'Ver todas las copias',
    },
    step6: {
      callout: '¿Todo listo?',
      title: 'Ten a mano la tarjeta y un bolígrafo',
      description:
        'Hazlo a solas y sin prisa. Si el dispositivo se desconecta mientras muestra las palabras, empezarás de nuevo con otro monedero.',
      createButton: 'Crear el monedero',
    },
  },
  walletBackupSheet: {
    title: 'Elige una copia de seguridad',
    timeLabel: 'Tiempo',
    formatLabel: 'Forma',
    storageLabel: 'Dónde guardarla',
    shamirSingle: {
      title: 'Una tarjeta con 20 palabras',
      description: 'Para casi todo el mundo',
      timeDescription: 'Unos <bold>5 minutos</bold>.',
      formatDescription: '<bold>20 palabras</bold> que detectan un error al apuntarlas.',
      storageDescription: 'Una tarjeta en un lugar seguro.',
    },
    shamirAdvanced: {
      title: 'Varias tarjetas con 20 palabras cada una',
      description: 'Para grandes cantidades',
      timeDescription: 'Unos <bold>5 minutos por tarjeta</bold>.',
      formatDescription:
        'Solo <bold>varias de las tarjetas juntas</bold> recuperan el monedero, por ejemplo dos de tres.',
      storageDescription:
        'Cada tarjeta en un lugar distinto: una sola no le sirve de nada a un ladrón.',
    },
    words12: {
      title: 'Una tarjeta con 12 palabras',
      description: 'Para usarla con otros monederos',
      formatDescription: '<bold>12 palabras</bold> que entiende casi cualquier monedero.',
      storageDescription: 'Una tarjeta en un lugar seguro.',
    },
    words24: {
      title: 'Una tarjeta con 24 palabras',
      description: 'Para usarla con otros monederos',
      formatDescription: '<bold>24 palabras</bold> que entiende casi cualquier monedero.',
      storageDescription: 'Una tarjeta en un lugar seguro.',
    },
  },
  walletCreationScreen: {
    title: 'Tu Korvel crea tu monedero',
    failure: {
      title: 'No hay ningún monedero nuevo',
      description: 'Tu Korvel no ha podido crearlo. Inténtalo de nuevo.',
    },
  },
  walletCreatedSuccessScreen: { successLabel: 'Tu monedero está listo' },
  walletBackupRecapScreen: {
    step1: {
      callout: 'Recuerda',
      title: 'Si a tu dispositivo le pasa algo',
      step1: 'Tu Korvel se pierde, te lo roban o se rompe.',
      step2: 'Consigues otro.',
      step3: 'Escribes las palabras de tu tarjeta.',
      step4: 'Tu monedero y tus monedas han vuelto.',
    },
    step2: {
      callout: 'Nunca en línea',
      title: 'Ni fotos, ni archivos, ni mensajes: las palabras viven solo en tu tarjeta',
    },
    step3: {
      callout: 'Nunca las digas',
      title: 'Quien te pide las palabras quiere tus monedas. Nosotros nunca las pedimos',
    },
    step4: {
      callout: 'Tu responsabilidad',
      title: 'Sin la copia de seguridad nadie puede recuperar tus monedas, ni siquiera nosotros',
      holdToConfirmButton: 'Mantén pulsado para confirmar',
    },
  },
  recoveryInstructionsScreen: {
    title: 'Recupera tu monedero',
    subtitle: 'Su copia de seguridad lo trae de vuelta, con todas sus monedas.',
    backup: 'Ten a mano tu copia de seguridad: 12, 18, 20, 24 o 33 palabras.',
    onDevice: 'Escribe las palabras en tu Korvel. Te irá diciendo qué hacer.',
    nowhereElse:
      'Nunca las escribas en un teléfono ni en un ordenador, te las pida quien te las pida.',
    startButton: 'Empezar en el dispositivo',
  },
  walletRecoveryRecapScreen: {
    step1: {
      callout: 'Recuerda',
      title:
        'Tu copia de seguridad sigue siendo la llave de tus monedas: vuelve a ponerla en su lugar seguro',
    },
    step2: {
      callout: 'Nunca las digas',
      title: 'Quien te pide las palabras quiere tus monedas. Nosotros nunca las pedimos',
    },
  },
  createPinScreen: {
    title: 'Protege tu Korvel con un PIN',
    subtitle: 'Sin él, quien encuentre el dispositivo puede usarlo.',
    setButton: 'Elegir un PIN en el dispositivo',
    skipButton: 'Ahora no',
    failure: {
      title: 'Todavía no hay PIN',
      description:
        'Los dos no eran iguales, o el dispositivo no los ha aceptado. Inténtalo de nuevo.',
    },
  },
  congratulationsScreen: {
    title: 'Todo listo',
    subtitle: '{deviceName} protege tus monedas desde ahora.',
    continueButton: 'Ver mi monedero',
  },
  backupFailedModal: {
    title: 'Tu monedero no tiene una copia completa',
    subtitle:
      'El dispositivo se interrumpió mientras mostraba las palabras, y solo las muestra una vez.',
    reasons: {
      words: 'Tira las palabras que habías apuntado.',
      coins: 'No pongas monedas en este monedero. Si ya hay alguna, envíala antes a otro sitio.',
      again: 'Borra el dispositivo y empieza de nuevo con otro monedero.',
    },
    wipeButton: 'Borrar y empezar de nuevo',
    laterButton: 'Ahora no',
  },
  backupNotSetSheet: {
    title: 'Tu monedero aún no tiene copia de seguridad',
    subtitle: 'Si tu Korvel se pierde o se rompe, tus monedas se pierden con él.',
    backUpButton: 'Hacer la copia ahora',
    laterButton: 'Ahora no',
    done: 'Tu monedero ya tiene copia de seguridad',
  },
} satisfies Translated<typeof english>;
