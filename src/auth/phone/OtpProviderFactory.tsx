import { useNavigation, useRoute } from '@react-navigation/native';
import { useEffect } from 'react';
import { PhoneAuth } from './PhoneAuth';
import { useCustomOtpProvider } from './useCustomOtpProvider';
import { useFirebaseOtp } from './useFirebaseOtp';

/** Comes from a form and the lookup of its number only: whoever sets the address learns the codes. */
export interface PhoneAuthParams {
  phoneNumber: string;
  /** Without one the identity provider sends the code. */
  otpGenerationUrl?: string;
  isRegistering?: boolean;
}

/** Where the code that was sent to a phone is typed. */
export function OtpProviderFactory() {
  const navigation = useNavigation();
  const { phoneNumber, otpGenerationUrl, isRegistering } = (useRoute().params ??
    {}) as Partial<PhoneAuthParams>;

  useEffect(() => {
    if (!phoneNumber) navigation.goBack();
  }, [phoneNumber, navigation]);

  if (!phoneNumber) return null;
  const props = { phoneNumber, isRegistering };
  return otpGenerationUrl ? (
    <CustomPhoneAuthProvider {...props} otpGenerationUrl={otpGenerationUrl} />
  ) : (
    <FirebasePhoneAuth {...props} />
  );
}

const FirebasePhoneAuth = (props: PhoneAuthParams) => (
  <PhoneAuth {...props} exchange={useFirebaseOtp(props.phoneNumber)} />
);

interface CustomProviderProps extends PhoneAuthParams {
  otpGenerationUrl: string;
}

const CustomPhoneAuthProvider = ({ otpGenerationUrl, ...props }: CustomProviderProps) => (
  <PhoneAuth {...props} exchange={useCustomOtpProvider(otpGenerationUrl)} />
);
