import type { Translated } from '../../catalogue';
import type english from '../en/qrCode';

export default {
  addressCopied: 'Copié',
  pickImageButton: 'Choisir une image',
  pickImageError: 'Aucun code QR lisible. Essayez une autre image.',
  deniedWarning: {
    title: 'La caméra est désactivée',
    description: 'Velto s’en sert pour lire les codes QR, et ne garde aucune image.',
    grantPermissionButton: 'Ouvrir les réglages',
    browserHint: 'Autorisez la caméra pour cette page dans votre navigateur, puis rouvrez ceci.',
  },
  missingCamera: {
    title: 'Pas de caméra ici',
    description: 'Choisissez plutôt une image du code.',
  },
  cautionWarning: {
    title: 'Celui qui a cette clé voit tout ce compte',
    subtitle:
      'Il peut suivre son solde et chaque paiement. Il ne peut rien dépenser. Ne la montrez qu’à ceux en qui vous avez confiance.',
  },
  foreignKey:
    'Votre Korvel a montré une autre clé que celle que connaît ce téléphone. N’utilisez aucune des deux, et écrivez à notre assistance.',
} satisfies Translated<typeof english>;
