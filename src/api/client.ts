import { FileGone } from "@/lib/errors";
import { readHttpDate } from "@/lib/time/dates";
import { within } from "@/lib/wait";
import type { Session } from "./session";

/** A response with a failure status. */
export class ApiError extends Error {
  override name = "ApiError";
  status: number;
  payload: unknown;
  code?: string;

  constructor(status: number, payload: unknown) {
    const { error, code } = (payload ?? {}) as { error?: unknown; code?: unknown };
    super(error && typeof error !== "object" ? String(error) : `Request failed (${status})`);
    this.status = status;
    this.payload = payload;
    if (typeof code === "string" && code) this.code = code;
  }
}

/** The service may still be at work, and finish later. */
export class TimedOut extends Error {
  override message = "Request timed out — please try again";
}

/** Each phone and browser has its own words for a lost connection, and all are for developers. */
function failToConnect(failure: unknown): never {
  if (failure instanceof FileGone) throw failure;
  throw new Error("You may be offline — please try again", { cause: failure });
}

/** The service has said no. After any other failure it may have done what was asked, and only its answer was lost. */
export const isRefusal = (failure: unknown) => failure instanceof ApiError && failure.status < 500;

/** Null for what the service doesn't have, or not any more. */
export const ifThere = <Answer>(answer: Promise<Answer>) =>
  answer.catch((failure) => {
    if (failure instanceof ApiError && failure.status === 404) return null;
    throw failure;
  });

/** There is nothing here for this user, and asking again won't bring it. */
export const isShut = (failure: unknown) =>
  failure instanceof ApiError && [403, 404, 410].includes(failure.status);

/** How far the service's clock is ahead of the phone's. */
let ahead = 0;

/** For what is held against times of the service. Until it has told its own, this is the phone's. */
export const serviceNow = () => Date.now() + ahead;

/** What even a weak connection carries in a millisecond: 250 kbit/s. */
const slowestBytesPerMs = 32;

/** In bytes, for a limit: nearly those of its texts. */
function sizeOf(body: string | FormData | undefined) {
  if (!(body instanceof FormData)) return body?.length ?? 0;
  let size = 0;
  body.forEach((part) => {
    size += typeof part === "string" ? part.length : part.size;
  });
  return size;
}

export type ApiErrorObserver = (error: ApiError) => void;

export type RequestOptions = {
  method?: "POST" | "PUT" | "PATCH" | "DELETE";
  /** Sent as JSON, unless it is a form. */
  body?: unknown;
  headers?: Record<string, string>;
  /** Without the time that its body takes on a slow connection. */
  timeoutMs?: number;
};

export type ApiClientOptions = {
  baseUrl: string;
  getAuthToken?: () => string | null | undefined | Promise<string | null | undefined>;
  defaultTimeoutMs?: number;
  onApiError?: ApiErrorObserver;
  /** The current session. Reads end with the session they started in, and nobody hears of its writes any more. */
  getSession?: () => Session;
};

/** The only way to the service. It never retries: the query cache does that for reads, and writes aren't repeated. */
export class ApiClient {
  private baseUrl: string;
  private getAuthToken: ApiClientOptions["getAuthToken"];
  private defaultTimeoutMs: number;
  private observer: ApiErrorObserver | undefined;
  private getSession: ApiClientOptions["getSession"];

  constructor(options: ApiClientOptions) {
    this.baseUrl = options.baseUrl.replace(/\/$/, "");
    this.getAuthToken = options.getAuthToken;
    this.defaultTimeoutMs = options.defaultTimeoutMs ?? 8_000;
    this.observer = options.onApiError;
    this.getSession = options.getSession;
  }

  setApiErrorObserver(observer?: ApiErrorObserver) {
    this.observer = observer;
  }

  async request<T = unknown>(path: string, options: RequestOptions = {}): Promise<T> {
    const session = this.getSession?.();
    const abort = new AbortController();
    const exchange = () => this.exchange<T>(path, options, abort, session);
    // A message that was sent as somebody logged out still arrives.
    const stop = options.method ? undefined : () => abort.abort();
    return session ? session.during(exchange, stop) : exchange();
  }

  private async exchange<T>(
    path: string,
    { body, headers, timeoutMs = this.defaultTimeoutMs, ...rest }: RequestOptions,
    abort: AbortController,
    session: Session | undefined,
  ): Promise<T> {
    const sent = body === undefined || body instanceof FormData ? body : JSON.stringify(body);
    const limit = timeoutMs + sizeOf(sent) / slowestBytesPerMs;
    const timer = setTimeout(() => abort.abort(), limit);
    try {
      const request = {
        ...rest,
        // The phone's store may never return the token. A moment later than the timer, which says why.
        headers: await within(limit + 1, this.headers(body, headers)),
        body: sent,
        signal: abort.signal,
        // The token alone says who asks. A cookie would outlive "Log out".
        credentials: "omit" as const,
      };
      const url = this.baseUrl + (path.startsWith("/") ? path : `/${path}`);
      const response = await fetch(url, request).catch(failToConnect);
      // A read may come from a cache, with an old time: it only counts until a write tells the present one.
      if (rest.method || !ahead) {
        ahead = readHttpDate(response.headers.get("Date")) - Date.now() || 0;
      }
      if (!response.ok) throw await this.failure(response, session);
      if (response.status === 204) return undefined as T;
      return JSON.parse(await response.text().catch(failToConnect));
    } catch (error) {
      if (abort.signal.aborted && !(error instanceof ApiError)) {
        throw new TimedOut();
      }
      throw error;
    } finally {
      clearTimeout(timer);
    }
  }

  private async headers(body: unknown, own?: Record<string, string>) {
    const headers = new Headers();
    // For a form, `fetch` sets the content type itself, with the boundary.
    if (!(body instanceof FormData)) headers.set("Content-Type", "application/json");
    for (const [name, value] of Object.entries(own ?? {})) headers.set(name, value);
    const token = await this.getAuthToken?.();
    if (token) headers.set("Authorization", `Bearer ${token}`);
    return headers;
  }

  private async failure(response: Response, session: Session | undefined) {
    const payload = await response.json().catch(() => ({ error: response.statusText }));
    const error = new ApiError(response.status, payload);
    if (session?.isOver()) return error;
    try {
      this.observer?.(error);
    } catch {
      // The caller has to get the original error, even if the observer throws.
    }
    return error;
  }
}
