import { createActionGroup, emptyProps, props } from '@ngrx/store';
import type { CallError } from '../errors/call-error';
import type { ErrorText } from '../errors/error-code-message';

/** What a proven first factor gives: where the security code went, and what its answer must quote. */
export interface MfaChallengeResult {
  /** The id that the back end gave this device. */
  deviceUuid: string | null;
  flowId: string;
  maskedMobileNumber: string;
  nonce: string;
  session: string;
  state: string;
}

interface CodeAndMessage<Message = string> {
  errorCode: string;
  errorMessage: Message;
}

const text = props<{ payload: string }>;
const challengeResult = props<{ payload: MfaChallengeResult }>;

/** The log-in that works on any device: identity, a first factor, then a security code by SMS. */
export const MfaLoginActions = createActionGroup({
  source: 'MfaLogin',
  events: {
    ResetMfaLoginState: emptyProps(),
    SetIsLoginFlow: props<{ payload: boolean }>(),
    SetIdentity: text(),
    RequestMfaTokenV2: props<{ payload: { identity: string } }>(),
    RequestMfaTokenV2Success: text(),
    RequestMfaTokenV2Error: text(),

    ChallengePassword: props<{ payload: { deviceName: string; password: string } }>(),
    ChallengePasswordSuccess: challengeResult(),
    /** The error's code; the empty text when it has none. */
    ChallengePasswordError: text(),

    AddCardDetails: text(),
    ChallengeCardPin: props<{
      payload: { cardLastFourDigits: string; cardPin: string; deviceName: string };
    }>(),
    ChallengeCardPinSuccess: challengeResult(),
    ChallengeCardDetailsError: props<{ payload: CodeAndMessage }>(),
    ChallengeCardDetailsReset: emptyProps(),

    ChallengeCallCentreOtp: props<{ payload: { deviceName: string; otp: string } }>(),
    ChallengeCallCentreOtpSuccess: challengeResult(),
    ChallengeCallCentreOtpError: props<{ payload: CodeAndMessage }>(),
    ChallengeCallCentreOtpReset: emptyProps(),

    /** The security code. */
    ChallengeOtp: text(),
    ChallengeOtpSuccess: emptyProps(),
    ChallengeOtpError: props<{ payload: CodeAndMessage<string | ErrorText> }>(),
    ChallengeOtpReset: emptyProps(),
    ResendPingSmsOtp: emptyProps(),
    ResendPingSmsOtpSuccess: props<{ payload: { deviceId: string; flowId: string } }>(),
    ResendPingSmsOtpError: text(),
    ResendPingSmsOtpReset: emptyProps(),

    GetChallenges: emptyProps(),
    GetChallengesSuccess: props<{ payload: string[] }>(),
    GetChallengesError: text(),

    /** Makes the back end forget a device; it changes no state here. */
    DeregisterDevice: text(),
    DeregisterDeviceSuccess: emptyProps(),
    DeregisterDeviceError: props<{ payload: CallError }>(),
  },
});
