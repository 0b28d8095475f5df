import type { Translated } from '../../catalogue';
import type english from '../en/qrCode';

export default {
  addressCopied: 'Copiado',
  pickImageButton: 'Escolher uma imagem',
  pickImageError: 'Não havia um código QR legível. Tente outra imagem.',
  deniedWarning: {
    title: 'A câmera está desligada',
    description: 'O Velto lê códigos QR com ela e não guarda imagens.',
    grantPermissionButton: 'Abrir os ajustes',
    browserHint: 'Permita a câmera para esta página no navegador e depois abra isto de novo.',
  },
  missingCamera: { title: 'Não há câmera aqui', description: 'Escolha uma imagem do código.' },
  cautionWarning: {
    title: 'Quem tem esta chave vê tudo desta conta',
    subtitle:
      'Pode acompanhar o saldo e cada pagamento. Não pode gastar. Mostre-a só a quem você confia.',
  },
  foreignKey:
    'Seu Korvel mostrou uma chave diferente da que este celular conhece. Não use nenhuma das duas e escreva para o nosso suporte.',
} satisfies Translated<typeof english>;
