/*
 * Opens a page for an identity check in an iframe and passes what the page reports to the
 * callbacks of the flow. `open` gets the page's address from the service, or takes `processUrl` as
 * it is, and `showFrame` puts up the frame with a message listener that feeds `handle`. One
 * `AbortController` per flow ties this together: `destroy` aborts it, which silences the listener
 * and makes a reply that is still under way count for nothing. The calls for records and for the
 * session's end share `send` but touch no frame.
 */
import {
  IdvFlowConfig,
  IdvRedirect,
  IdvResult,
  IdvTrack,
  IdvFailure,
  MoravelIdvError,
  MoravelIdvEvents,
} from './idv-messages';

const DEFAULT_SELECTOR = '#moravel-idv-iframe';
const DEFAULT_IFRAME_CLASS = 'moravel-idv-iframe';
/** Milliseconds for a request. */
const timeLimit = 30_000;

/** The message of a failure when the service refuses the access token. */
export const unauthorized = 'Unauthorized';

interface SessionStartReply {
  status?: string;
  urlData?: { redirectUrl?: string };
}

/**
 * Other scripts can post to the window too, so a message may be null or have none of this.
 */
interface IdvMessage {
  moravelIdvEvent?: { eventName: MoravelIdvEvents; eventData?: unknown };
}

/**
 * Runs identity checks in a frame. The service behind it is not the app's back end: it has an address and
 * a session of its own.
 */
export class MoravelIdvSdk {
  private readonly baseUrl: string;
  /**
   * It must be a single class name: `destroy` also uses it as a selector to find the frame.
   */
  private readonly iframeClass: string;
  /** The flows that have not been ended, by the selector of their container. */
  private readonly frames = new Map<string, AbortController>();

  constructor(config: { baseUrl: string; iframeClass?: string }) {
    if (!config.baseUrl) {
      throw new Error('Invalid environment');
    }
    this.baseUrl = config.baseUrl;
    this.iframeClass = config.iframeClass ?? DEFAULT_IFRAME_CLASS;
  }

  /** Never fails: what goes wrong reaches `onError` or `onTimeout`. */
  async open(flow: IdvFlowConfig, accessToken: string, session: object = {}): Promise<void> {
    // The default is written into the caller's object, because `showFrame` reads the selector from
    // there. `destroy` needs the same string to find the flow.
    flow.selector ??= DEFAULT_SELECTOR;
    const ending = new AbortController();
    this.frames.set(flow.selector, ending);
    // With an address at hand no session is started, and the access token goes unused.
    if (flow.processUrl) {
      this.showFrame(flow, flow.processUrl, ending.signal);
      return;
    }
    try {
      // Fields of `session` come last and so win over `type`. An empty reply gives null, which
      // can't be destructured: that too ends in the catch below, as a failed start.
      const { status, urlData } = await this.send<SessionStartReply>(
        'POST',
        'idv/session/start',
        accessToken,
        { type: flow.type, ...session },
      );
      // The flow was destroyed while the request ran, so it gets neither a frame nor a callback.
      if (ending.signal.aborted) {
        return;
      }
      // A customer who has already passed needs no page, so the result is made up here in the form
      // that the callback expects.
      if (status === 'PASS') {
        flow.onComplete?.({ idvResult: 'GREEN', status: 'SUCCESS' });
      } else if (urlData?.redirectUrl) {
        this.showFrame(flow, urlData.redirectUrl, ending.signal);
      } else {
        throw new Error('The session has no page');
      }
    } catch (error) {
      const { message } = error as Error;
      if (ending.signal.aborted) {
        return;
      }
      // Only a refused token counts as a timeout of the flow. A request that runs out of time has
      // another message and goes to `onError`.
      if (message === unauthorized) {
        flow.onTimeout?.();
      } else {
        flow.onError({ message, reason: MoravelIdvError.SESSION_START });
      }
    }
  }

  /**
   * An unknown selector, or a second call, does nothing. Aborting takes the listener away before
   * the frame goes.
   */
  destroy(selector: string): void {
    const ending = this.frames.get(selector);
    if (ending) {
      ending.abort();
      this.frames.delete(selector);
      document.querySelector(selector)?.querySelector(`.${this.iframeClass}`)?.remove();
    }
  }

  /**
   * Missing parameters reject the promise instead of throwing, so callers have one way to handle
   * failure. Encoding keeps each value within its path segment: "a/b" becomes "a%2Fb".
   */
  getIdvRecord<T>(applicationId: string, type: string, accessToken: string): Promise<T> {
    if (!applicationId || !type || !accessToken) {
      return Promise.reject(new Error('Missing required parameters'));
    }
    const path = `idv/${encodeURIComponent(type)}/${encodeURIComponent(applicationId)}`;
    return this.send<T>('GET', path, accessToken);
  }

  callSessionEnd(accessToken: string, applicationId: string, type: string): Promise<unknown> {
    return this.send('POST', 'idv/session/end', accessToken, { applicationId, type });
  }

  private showFrame(flow: IdvFlowConfig, address: string, signal: AbortSignal): void {
    try {
      const container = document.querySelector(flow.selector!);
      if (!container) {
        throw new Error(`Cannot find target element with selector: ${flow.selector}`);
      }
      // A relative address is resolved against the current page. The parsed URL also yields the
      // origin that messages are compared with.
      const url = new URL(address, location.href);
      // Any other kind of address could run as a part of the app.
      if (!['https:', 'http:'].includes(url.protocol)) {
        throw new Error('Invalid iframe url');
      }
      const frame = document.createElement('iframe');
      frame.className = this.iframeClass;
      frame.title = 'Identity check';
      frame.allow = 'camera';
      frame.width = frame.height = '100%';
      frame.style.visibility = 'hidden';
      // The time makes the address differ from one opening to the next: "/start?step=1" gets
      // "&ts=…", and "/start" gets "?ts=…".
      frame.src = `${url.href}${url.search ? '&' : '?'}ts=${Date.now()}`;

      window.addEventListener(
        'message',
        ({ data, origin, source }: MessageEvent<IdvMessage | null>) => {
          const event = data?.moravelIdvEvent;
          if (event && origin === url.origin && source === frame.contentWindow) {
            this.handle(flow, frame, event);
          }
        },
        { signal },
      );
      // Loading begins only once the frame is in the document, so the listener above is in place
      // before the page can report LOADED.
      container.append(frame);
    } catch (error) {
      flow.onError({ message: (error as Error).message, reason: MoravelIdvError.IFRAME_INJECT });
    }
  }

  /**
   * Unknown event names are ignored. No event takes the frame away or stops the listening, not
   * even COMPLETE: that is left to `destroy`.
   */
  private handle(
    flow: IdvFlowConfig,
    frame: HTMLIFrameElement,
    { eventName, eventData }: NonNullable<IdvMessage['moravelIdvEvent']>,
  ): void {
    switch (eventName) {
      case MoravelIdvEvents.LOADED: {
        // The frame inside belongs to whoever checks the documents. It hears nothing but the theme's name.
        const nested = frame.contentWindow?.[flow.nestedMessageLevel ?? 0];
        nested?.postMessage(flow.nestedMessage, '*');
        frame.style.visibility = 'visible';
        flow.onLoad?.(eventData as { pageName?: string });
        break;
      }
      case MoravelIdvEvents.COMPLETE:
        flow.onComplete?.(eventData as IdvResult);
        break;
      case MoravelIdvEvents.ERROR:
        flow.onError(eventData as IdvFailure);
        break;
      case MoravelIdvEvents.PROGRESS:
        flow.onProgress?.(eventData);
        break;
      case MoravelIdvEvents.TIMEOUT:
        flow.onTimeout?.();
        break;
      case MoravelIdvEvents.REDIRECT:
        flow.onRedirect?.(eventData as IdvRedirect);
        break;
      case MoravelIdvEvents.TRACK:
        flow.onTrack?.(eventData as IdvTrack);
        break;
    }
  }

  private async send<T>(
    method: string,
    path: string,
    accessToken: string,
    body?: object,
  ): Promise<T> {
    // The time limit covers reading the body as well. A GET passes no body, since `fetch` refuses
    // one there.
    const reply = await fetch(`${this.baseUrl}/${path}`, {
      method,
      headers: { 'content-type': 'application/json', 'x-access-token': accessToken },
      body: body && JSON.stringify(body),
      signal: AbortSignal.timeout(timeLimit),
    });
    // This must come before the check of `ok`, which would turn a 401 into "Status 401" and so
    // into `onError` instead of `onTimeout`.
    if (reply.status === 401) {
      throw new Error(unauthorized);
    }
    if (!reply.ok) {
      throw new Error(`Status ${reply.status}`);
    }
    // Parsing an empty body would throw, so it is read as text first and becomes null.
    const text = await reply.text();
    return (text ? JSON.parse(text) : null) as T;
  }
}
