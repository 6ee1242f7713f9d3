import { DOCUMENT, inject, Service } from '@angular/core';
import {
  endStatusOf,
  type FastlinkEndStatus,
  type FastlinkExit,
  type FastlinkParams,
} from './external-bank';

/** What the aggregator's script adds to the window. */
interface Fastlink {
  open(
    options: {
      fastLinkURL: string;
      forceIframe: boolean;
      jwtToken: string;
      params: FastlinkParams;
      onSuccess: () => void;
      onError: () => void;
      onEvent: () => void;
      onExit: (exit: FastlinkExit) => void;
    },
    containerId: string,
  ): void;
  close(): void;
}

/** Ships with the deployment. */
const scriptPath = 'assets/scripts/yodlee-fastlink.initialize.js';
const nothing = () => undefined;

/** The aggregator's widget, in which customers log in at their other bank. The app never sees that log-in. */
@Service()
export class ExternalBanksFastlinkService {
  private readonly document = inject(DOCUMENT);
  private fastLinkUrl = '';

  isFastlinkAvailable(): boolean {
    return !!this.fastlink;
  }

  /** Loads the script once. When that fails, nobody calls back. */
  init(host: HTMLElement, onLoaded: () => void, fastLinkUrl: string): void {
    this.fastLinkUrl = fastLinkUrl;
    if (this.fastlink) {
      onLoaded();
      return;
    }
    const script = this.document.createElement('script');
    script.onload = onLoaded;
    script.src = new URL(scriptPath, this.document.baseURI).href;
    host.append(script);
  }

  /** The widget draws into the element with this id. The end comes once. */
  openFastlink(
    userToken: string,
    params: FastlinkParams,
    onEnd: (status: FastlinkEndStatus) => void,
    containerId = 'container-fastlink',
  ): void {
    this.fastlink?.open(
      {
        fastLinkURL: this.fastLinkUrl,
        forceIframe: true,
        jwtToken: `Bearer ${userToken}`,
        params: { ...params },
        onSuccess: nothing,
        onError: nothing,
        onEvent: nothing,
        onExit: (exit) => onEnd(endStatusOf(exit)),
      },
      containerId,
    );
  }

  closeFastlink(): void {
    this.fastlink?.close();
  }

  private get fastlink(): Fastlink | undefined {
    return (this.document.defaultView as { fastlink?: Fastlink } | null)?.fastlink;
  }
}
