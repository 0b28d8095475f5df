import type { Translated } from '../../catalogue';
import type english from '../en/moduleAccounts';

export default {
  viewOnlyAddAccountAlert: {
    title: 'Conecta tu Korvel para añadir una cuenta',
    description:
      'Este monedero se muestra de memoria. Las cuentas nuevas las encuentra su dispositivo.',
  },
  accountDetail: {
    loading: 'Buscando la cuenta…',
    failed: 'No se ha podido cargar esta cuenta.',
    settingsButton: 'Ajustes de esta cuenta',
    send: 'Enviar',
    receive: 'Recibir',
    allTokens: 'Todo',
    price: 'Precio, con su cambio en 7 días',
    stablecoinYield: {
      firmwareUpdateAlert: {
        title: 'Actualiza primero tu dispositivo',
        description:
          '{featureName}: con su firmware actual, {name} no puede mostrar lo que firmarías.',
        primaryButtonTitle: 'Actualizar',
        secondaryButtonTitle: 'Ahora no',
      },
    },
  },
  accountSettingsBip329: {
    title: 'Etiquetas en un archivo',
    description: 'Para otros monederos, o desde ellos: etiquetas de direcciones y pagos (BIP-329).',
    importButton: 'Importar',
    exportButton: 'Exportar',
    import: {
      importFailedToast: 'No se ha podido leer el archivo. No se ha importado nada.',
      invalidFileToast: 'Este no es un archivo de etiquetas válido. No se ha importado nada.',
      importSuccessfulToast: 'Las etiquetas del archivo ya están en tu monedero',
    },
    export: {
      success: 'Las etiquetas están guardadas',
      nothing: 'Ninguna dirección ni pago de esta cuenta tiene todavía etiquetas en este teléfono.',
      fileSavingNotSupported: 'Este teléfono no puede guardar archivos desde aquí.',
      exportFailed: 'No se ha podido guardar el archivo. Prueba otra carpeta.',
    },
  },
  tronResources: {
    title: 'Lo que cuestan los pagos',
    bandwidth: {
      label: 'Ancho de banda',
      description: 'Paga los pagos sencillos. Se recupera en un día.',
    },
    energy: {
      label: 'Energía',
      description: 'Paga los pagos de tokens. Quien hace staking de TRX recibe un poco.',
    },
  },
} satisfies Translated<typeof english>;
