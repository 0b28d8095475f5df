import {
  type ConnectResponse,
  isGrantable,
  KorvelError,
  type MethodInfo,
  type StaticSessionId,
  TypedError,
} from '@korvel/connect';
import { promiseRaceWithSignal } from '@korvel/utils';
import type { AppDispatch, RootState, Services } from '@velto-common/redux-utils';
import { type SigningSubject, sendFormActions } from '@velto-common/send';
import type { TxSimulationAction } from '@velto-common/tx-simulation';
import type { Account, AccountKey, KorvelDevice } from '@velto-common/wallet-types';
import { getPermissionDeferred } from '../call/deferreds';
import { callDevice, callMethod, selectCallDevice, withoutOwnOptions } from '../call/deviceCalls';
import { type PopupRun, SWITCHING_DEVICE } from '../call/run';
import type { CallPayload, ConnectPopupCall } from '../state/callSource';
import { selectGrant } from '../state/selectors';
import { connectPopupActions } from '../state/slice';
import { readMessage } from './readMessage';
import { assertNoForeignSignIn } from './signIn';

export type FlowTools = {
  dispatch: AppDispatch;
  getState: () => RootState;
  services: Pick<Services, 'requestDeviceAccess' | 'analytics' | 'writeState'>;
  run: PopupRun;
};

const SIGNING = ['sign', 'sign_message'];

/** What one attempt to answer a call asks the user and the device. This one will do for most methods. */
export class CommonPopupFlow {
  readonly method: string;
  readonly payload: CallPayload;
  readonly source: ConnectPopupCall['source'];
  protected readonly dispatch: AppDispatch;
  protected readonly getState: () => RootState;
  private asked: { path: string; wallet?: StaticSessionId } | undefined;

  constructor(
    protected readonly call: ConnectPopupCall,
    protected readonly tools: FlowTools,
  ) {
    this.method = call.method;
    this.payload = withoutOwnOptions(call.payload);
    this.source = call.source;
    this.dispatch = tools.dispatch;
    this.getState = tools.getState;
  }

  /** Carries the call to its answer, once the other app may ask. */
  async run(info: MethodInfo): Promise<ConnectResponse> {
    const params = await this.preCall(info);
    const response = info.useDevice
      ? await this.callDevice(this.method, params)
      : await this.wait(callMethod(this.method, { ...params, callId: this.tools.run.callId }));
    await this.postCall(response);
    if (!response.success) throw new KorvelError(response.error.code, response.error.message);
    return response;
  }

  /** The parameters that the device gets. What is to be signed, the user reads first. */
  async preCall(info: MethodInfo): Promise<CallPayload> {
    if (!info.requiredPermissions.some(({ permission }) => SIGNING.includes(permission)))
      return this.payload;
    const text = readMessage(this.method, this.payload);
    const isMessage = /signMessage$/i.test(this.method);
    // Apps get answers, too, and have no domain that anybody could sign in to.
    if (isMessage && /^https?:/.test(this.source.origin))
      assertNoForeignSignIn(text, this.source.origin);
    this.storeSubject(
      isMessage ? { kind: 'message', text } : { kind: 'typedData', gives: [], gets: [], text },
    );
    await this.review();
    return this.payload;
  }

  async postCall(_response: ConnectResponse): Promise<boolean> {
    return true;
  }

  cleanup(): void {
    this.dispatch(sendFormActions.discardTransaction(undefined, 'outside'));
  }

  /** What the call would do. Nothing runs, and no device hears of it. */
  async getInfo(payload: CallPayload): Promise<MethodInfo> {
    const answer = await this.wait(callMethod(this.method, { ...payload, __info: true }));
    if (!answer.success) throw new KorvelError(answer.error.code, answer.error.message);
    const info = answer.payload as MethodInfo;
    if (!info.requiredPermissions.every(isGrantable)) throw TypedError('Method_InvalidParameter');
    return info;
  }

  /** Whether the user lets this app have addresses without being asked each time. */
  protected get isSilent(): boolean {
    return selectGrant(this.getState(), this.source)?.silentMode === true;
  }

  /** Rejects when the user refuses, closes the popup or takes another device. */
  waitForUser(): Promise<void> {
    return this.wait(getPermissionDeferred(true).promise);
  }

  /** What is kept beside the signature. */
  protected get purpose(): string {
    return this.call.purpose ?? this.source.origin;
  }

  protected wait<Result>(work: Promise<Result>): Promise<Result> {
    return promiseRaceWithSignal(work, this.tools.run.signal);
  }

  /** What the user has read about one wallet isn't signed by another: then the call begins anew. */
  protected getDevice(): KorvelDevice | undefined {
    const device = selectCallDevice(this.getState(), this.call);
    if (!device) return undefined;
    // One that was never opened has no wallet yet.
    const { path, state } = device;
    const asked = this.asked ?? { path, wallet: state?.staticSessionId };
    asked.wallet ??= state?.staticSessionId;
    this.asked = asked;
    if (path !== asked.path || state?.staticSessionId !== asked.wallet) throw SWITCHING_DEVICE;
    return device;
  }

  protected callDevice(
    method: string,
    params: object,
    isOvertaken?: () => boolean,
  ): Promise<ConnectResponse> {
    const { services, run } = this.tools;
    const device = this.getDevice();
    return callDevice(method, params, { ...run, device, isOvertaken, ...services });
  }

  /** Puts what is to be signed where the review looks for it, apart from the user's own payment. */
  protected storeSubject(what: SigningSubject, account?: Account): void {
    this.dispatch(
      sendFormActions.storeSigningRequest(
        {
          flow: 'outside',
          // Paths outside of the known accounts may be signed for as well.
          accountKey: account?.key ?? ('' as AccountKey),
          purpose: this.purpose,
          callId: this.tools.run.callId,
          what,
        },
        'outside',
      ),
    );
  }

  /** Shows what is to be signed, and goes on when the user wants it. */
  protected async review(simulation?: TxSimulationAction): Promise<void> {
    this.dispatch(connectPopupActions.txSimulation({ simulation }));
    await this.waitForUser();
  }
}
