import type { Translated } from '../../catalogue';
import type english from '../en/qrCode';

export default {
  addressCopied: '已复制',
  pickImageButton: '选择图片',
  pickImageError: '没有可识别的二维码。请换一张图片。',
  deniedWarning: {
    title: '相机已关闭',
    description: 'Velto 用它读取二维码，不保存任何图片。',
    grantPermissionButton: '打开设置',
    browserHint: '请在浏览器中允许此网页使用相机，然后重新打开。',
  },
  missingCamera: { title: '这里没有相机', description: '请改为选择一张二维码图片。' },
  cautionWarning: {
    title: '拥有此公钥的人能看到此账户的一切',
    subtitle: '他们可以查看余额和每一笔付款，但不能花费。请只给您信任的人看。',
  },
  foreignKey: '您的 Korvel 显示的公钥与这部手机所知的不同。两个都不要使用，并联系我们的支持团队。',
} satisfies Translated<typeof english>;
