import type { Translated } from '../../catalogue';
import type english from '../en/moduleAddAccounts';

export default {
  title: '添加账户',
  adding: '正在向您的 Korvel 获取账户…',
  searching: '正在查找您的账户…',
  found: { title: '哪个账户？' },
  typeDecision: {
    title: '再添加一个 {coin} 账户',
    description: '常用的账户类型手续费低，到处都能用。',
    addNormal: '添加',
    chooseType: '选择其他类型',
  },
  selectType: { title: '{coin} 账户类型', add: '添加此账户' },
  types: {
    bitcoin: {
      normal: '手续费低，所有钱包都能向它付款。适合大多数人。',
      taproot: '最新的类型。有些钱包还不能向它付款。',
      segwit: '手续费较高。适用于不支持新类型的钱包。',
      legacy: '最旧的类型，手续费最高。适用于早期的币。',
    },
  },
  alerts: {
    generalError: {
      title: '账户没有添加',
      description: '请确认您的 Korvel 已连接并解锁，且手机已联网，然后重试。没有任何改动。',
    },
    passphrase: {
      title: '这个钱包使用的是另一个密语',
      description: '请用它自己的密语重新打开钱包，然后添加账户。',
    },
    tooManyAccounts: {
      title: '已达上限',
      description: '这个钱包已有十个此类型的账户。请使用其中一个。',
    },
    anotherEmptyAccount: {
      title: '您有一个未使用的账户',
      description: '请先使用它。排在它后面的账户，其他钱包会找不到。',
    },
  },
} satisfies Translated<typeof english>;
