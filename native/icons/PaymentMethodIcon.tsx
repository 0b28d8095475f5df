import { Image } from 'expo-image';
import { Icon } from './Icon';
import applePay from './paymentMethods/applePay.webp';
import googlePay from './paymentMethods/googlePay.webp';
import paypal from './paymentMethods/paypal.webp';
import revolut from './paymentMethods/revolut.webp';

export const paymentMethodLogos = { applePay, googlePay, paypal, revolut };

type PaymentMethodLogoName = keyof typeof paymentMethodLogos;

type PaymentMethodLogoProps = { paymentMethodLogoName: PaymentMethodLogoName; size?: number };

export const PaymentMethodLogo = ({ paymentMethodLogoName, size = 20 }: PaymentMethodLogoProps) => (
  <Image
    source={paymentMethodLogos[paymentMethodLogoName]}
    contentFit="contain"
    aria-hidden
    accessible={false}
    testID={`@icons/payment-method-logo/${paymentMethodLogoName}`}
    style={{ width: size, height: size, borderRadius: 4 }}
  />
);

const logoOf: Record<string, PaymentMethodLogoName | undefined> = {
  applePay: 'applePay',
  googlePay: 'googlePay',
  paypal: 'paypal',
  revolutPay: 'revolut',
};

const iconOf: Record<string, 'bank' | 'creditCard' | undefined> = {
  bankTransfer: 'bank',
  SEPA: 'bank',
  creditCard: 'creditCard',
};

type PaymentMethodIconProps = { paymentMethod: string | null | undefined; size?: number };

export function PaymentMethodIcon({ paymentMethod, size = 20 }: PaymentMethodIconProps) {
  if (!paymentMethod) return null;
  const logo = logoOf[paymentMethod];
  if (logo) return <PaymentMethodLogo paymentMethodLogoName={logo} size={size} />;
  const icon = iconOf[paymentMethod] ?? 'wallet';
  return <Icon name={icon} size={size} testID={`@icons/payment-method-icon/${icon}`} />;
}
