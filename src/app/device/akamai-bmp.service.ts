import { inject, Service } from '@angular/core';
import { AppLogger } from '../core/config/app-logger.service';
import { sendNativeMessage } from './native-message';

export const AkamaiLogLevel = {
  LOG_LEVEL_INFO: 4,
  LOG_LEVEL_WARN: 5,
  LOG_LEVEL_ERROR: 6,
  LOG_LEVEL_NONE: 15,
} as const;
export type AkamaiLogLevel = (typeof AkamaiLogLevel)[keyof typeof AkamaiLogLevel];

interface ChallengeReply {
  /** 0 cancelled, 1 passed, -1 failed; a number or its text. */
  status: number | string;
}

type ChallengeCallback = (reply: ChallengeReply) => void;

/** Says what happens when the customer has answered a challenge. The calls can be chained. */
class ChallengeAction {
  private readonly callbacks: Record<string, ChallengeCallback | undefined> = {};

  actionCancel(callback: ChallengeCallback): this {
    return this.on(0, callback);
  }

  actionSuccess(callback: ChallengeCallback): this {
    return this.on(1, callback);
  }

  actionFailure(callback: ChallengeCallback): this {
    return this.on(-1, callback);
  }

  finish(reply: ChallengeReply): void {
    this.callbacks[reply.status]?.(reply);
  }

  private on(status: number, callback: ChallengeCallback): this {
    this.callbacks[status] = callback;
    return this;
  }
}

/** The bot manager's SDK, which tells people from programs. Phones only. */
@Service()
export class AkamaiBMP {
  private readonly logger = inject(AppLogger);

  initialize(baseUrl: string): void {
    void this.send('initialize', [baseUrl]);
  }

  setLogLevel(level: AkamaiLogLevel): void {
    void this.send('setLogLevel', [level]);
  }

  /** What a protected request carries; nothing if the phone cannot tell. */
  getSensorData(onData: (data: string | undefined) => void): void {
    void this.send<string>('getSensorData').then(onData);
  }

  collectTestData(onData: (result: unknown) => void): void {
    void this.send('collectTestData').then(onData);
  }

  configureChallengeAction(baseUrl: string): void {
    void this.send('configureChallengeAction', [baseUrl]);
  }

  showChallengeAction(params: unknown): ChallengeAction {
    const action = new ChallengeAction();
    sendNativeMessage<ChallengeReply>('AkamaiBmpPlugin', 'showChallengeAction', [params]).then(
      (reply) => action.finish(reply),
      (reason) => this.logger.error('CCA Failure: ', reason),
    );
    return action;
  }

  /** The app goes on without the bot manager where that fails. */
  private send<Reply>(action: string, args: unknown[] = []): Promise<Reply | undefined> {
    return sendNativeMessage<Reply>('AkamaiBmpPlugin', action, args).catch(() => undefined);
  }
}
