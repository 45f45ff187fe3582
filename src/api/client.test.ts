/*
 * Runs `ApiClient` against a mocked `fetch` and checks what is sent and what a caller gets back:
 * parsed JSON, an `ApiError`, a timeout or a sentence about the connection. The mock and the token
 * are set anew before each test. The timeout tests use fake timers and go back to real ones at
 * their end, as the session test needs a real `setImmediate`. The last table covers the choice of
 * the base URL.
 */
import { errorText, FileGone, isNetworkFailure } from "@/lib/errors";
import { resolveApiBaseUrl } from "./baseUrl";
import { ApiClient, type ApiError } from "./client";
import { changeSession, currentSession, SessionOver } from "./session";

const fetched = jest.fn<Promise<Response>, [string, RequestInit & { headers: Headers }]>();
globalThis.fetch = fetched as unknown as typeof fetch;

let token: string | null;
const client = new ApiClient({ baseUrl: "https://a.example/", getAuthToken: async () => token });

beforeEach(() => {
  token = "t";
  fetched.mockReset();
  // A new response for each call, as a body can be read just once.
  fetched.mockImplementation(async () => Response.json({ ok: true }));
});

const sent = () => {
  const [url, { headers, body, method }] = fetched.mock.lastCall ?? [
    "",
    { headers: new Headers() },
  ];
  // `Headers` gives its names in lower case, whatever they were set in.
  return { url, headers: Object.fromEntries(headers), body, method };
};

test("a request carries the token, and JSON unless it is a form", async () => {
  expect(await client.request("api/x")).toEqual({ ok: true });
  expect(sent()).toEqual({
    url: "https://a.example/api/x",
    headers: { "content-type": "application/json", authorization: "Bearer t" },
  });

  // An empty token sends no `Authorization`, the caller's content type replaces the JSON default,
  // and JSON drops `a` but keeps `b`.
  token = "";
  const headers = { "Content-Type": "text/plain" };
  await client.request("/api/x", { method: "PUT", headers, body: { a: undefined, b: null } });
  expect(sent()).toEqual({
    url: "https://a.example/api/x",
    headers: { "content-type": "text/plain" },
    method: "PUT",
    body: '{"b":null}',
  });

  const form = new FormData();
  await client.request("/api/x", { method: "POST", body: form });
  expect(sent()).toMatchObject({ headers: {}, body: form });
});

// The message is taken from `error` unless that is an object, and the code only if it is a text.
// What isn't JSON fails to parse, so the status text takes its place.
test.each([
  [500, '{"error":"Full"}', { message: "Full" }],
  [
    403,
    '{"error":"Agree","code":"guidelines_required"}',
    { message: "Agree", code: "guidelines_required" },
  ],
  [400, '{"code":7}', { message: "Request failed (400)" }],
  [400, '{"error":{"field":"name"}}', { message: "Request failed (400)" }],
  [400, "null", { message: "Request failed (400)", payload: null }],
  [502, "<html>", { message: "Bad Gateway", payload: { error: "Bad Gateway" } }],
])("the answer %i %s fails with %j", async (status, body, expected) => {
  fetched.mockResolvedValue(
    new Response(body, { status, statusText: status === 502 ? "Bad Gateway" : "" }),
  );
  const seen: ApiError[] = [];
  client.setApiErrorObserver((error) => {
    seen.push(error);
    throw new Error("The observer's own trouble");
  });
  const error = await client.request("/api/x").catch((reason: ApiError) => reason);
  client.setApiErrorObserver();
  expect(error).toMatchObject({ name: "ApiError", status, ...expected });
  // `toMatchObject` says nothing of a code that wasn't expected, such as the dropped 7.
  expect(seen[0]?.code).toBe("code" in expected ? expected.code : undefined);
  expect(seen).toEqual([error]);
});

test("an empty answer is none where the service says so, else a failure", async () => {
  fetched.mockResolvedValue(new Response(null, { status: 204 }));
  expect(await client.request("/api/x")).toBeUndefined();
  // Parsing the empty text throws a plain error, so `isRefusal` doesn't take it for a no of the
  // service.
  fetched.mockResolvedValue(new Response(""));
  await expect(client.request("/api/x")).rejects.not.toHaveProperty("status");
});

test("a lost connection is told in a sentence, and a photo that is gone in its own", async () => {
  const phone = "fetch failed: java.net.UnknownHostException: Unable to resolve host";
  fetched.mockRejectedValue(new Error(phone));
  const offline = await client.request("/api/x").catch((error: Error) => error);
  expect(errorText(offline, "")).toBe("You may be offline — please try again");
  expect(isNetworkFailure(offline)).toBe(true);
  // `failToConnect` passes this one on as it is, since the connection isn't to blame.
  fetched.mockRejectedValue(new FileGone());
  await expect(client.request("/api/x")).rejects.toThrow("no longer on your phone");
});

test("a late answer is given up", async () => {
  jest.useFakeTimers();
  // Like the real `fetch`, it rejects on abort. The client first turns that into the offline
  // message, then into `TimedOut`, as its signal is aborted.
  fetched.mockImplementation(
    (_, { signal }) =>
      new Promise((_resolve, reject) =>
        signal?.addEventListener("abort", () => reject(new Error("aborted"))),
      ),
  );
  const short = client.request("/api/x").catch((error: Error) => error.message);
  const long = jest.fn();
  void client.request("/api/x", { timeoutMs: 30_000 }).catch(long);
  await jest.advanceTimersByTimeAsync(8_000);
  expect(await short).toBe("Request timed out — please try again");
  expect(long).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(22_000);
  expect(long).toHaveBeenCalled();
  jest.useRealTimers();
});

test("an answer that breaks off reads as a lost connection, not in the words of the phone's code", async () => {
  const answer = Response.json({});
  const failure = new Error("java.net.SocketException: Connection reset");
  // The headers have come and the status is 200, so the failure is that of reading the body.
  jest.spyOn(answer, "text").mockRejectedValue(failure);
  fetched.mockResolvedValue(answer);
  await expect(client.request("/api/x")).rejects.toThrow("You may be offline — please try again");
});

test("what is large has the time that a weak connection takes for it", async () => {
  jest.useFakeTimers();
  fetched.mockReturnValue(new Promise(() => {}));
  const form = new FormData();
  // 320,000 bytes at 32 per ms add 10,000 ms to the default 8,000: the limit is 18 s, between the
  // checks at 17 and 19 s.
  form.append("image", new Blob(["x".repeat(320_000)]));
  for (const body of [form, { avatar: "x".repeat(320_000) }]) {
    void client.request("/api/x", { method: "POST", body });
    await jest.advanceTimersByTimeAsync(17_000);
    const { signal } = fetched.mock.lastCall?.[1] ?? {};
    expect(signal?.aborted).toBe(false);
    await jest.advanceTimersByTimeAsync(2_000);
    expect(signal?.aborted).toBe(true);
  }
  jest.useRealTimers();
});

test("a token that can't be read holds a request up no longer than the service", async () => {
  jest.useFakeTimers();
  const getAuthToken = () => new Promise<string>(() => {});
  const stuck = new ApiClient({ baseUrl: "https://a.example", getAuthToken });
  // The body is 331 characters of JSON, which add some 10 ms: the timer aborts at about 8,010 ms,
  // and the wait for the token ends 1 ms later, so the failure reads as a timeout.
  const write = stuck.request("/api/x", { method: "POST", body: { text: "x".repeat(320) } });
  const failure = write.catch((error: Error) => error.message);
  await jest.advanceTimersByTimeAsync(8_100);
  expect(await failure).toBe("Request timed out — please try again");
  expect(fetched).not.toHaveBeenCalled();
  jest.useRealTimers();
});

test("a request ends for its session, a read for good, and nobody is told of a late answer", async () => {
  const onApiError = jest.fn();
  const inSession = new ApiClient({
    baseUrl: "https://a.example",
    getSession: currentSession,
    onApiError,
  });
  const answer = Promise.withResolvers<Response>();
  fetched.mockReturnValue(answer.promise);
  const requests = [inSession.request("/api/x"), inSession.request("/api/x", { method: "POST" })];
  // Both have to reach `fetch` before the session changes, and their headers are built
  // asynchronously.
  await new Promise(setImmediate);
  // Expected before the change, so that no rejection is left without a handler.
  const over = requests.map((request) => expect(request).rejects.toThrow(SessionOver));
  changeSession("of somebody else");
  await Promise.all(over);
  // A message that was just sent isn't called back.
  expect(fetched.mock.calls.map(([, { signal }]) => signal?.aborted)).toEqual([true, false]);
  // This would reach the observer, but `failure` sees that the session is over.
  answer.resolve(Response.json({ code: "guidelines_required" }, { status: 403 }));
  await new Promise(setImmediate);
  expect(onApiError).not.toHaveBeenCalled();
});

// Local addresses are matched in any case and ignored outside development, where the production
// one takes their place.
test.each([
  [{ configuredBaseUrl: " https://b.example " }, "https://b.example"],
  [{ configuredBaseUrl: "http://LOCALHOST:1" }, "https://tavoro.example"],
  [{ configuredBaseUrl: "http://LOCALHOST:1", isDev: true }, "http://LOCALHOST:1"],
  [{ configuredBaseUrl: "", isDev: true }, "http://localhost:3001"],
  [{ configuredBaseUrl: undefined }, "https://tavoro.example"],
])("the service of %j is %s", (inputs, url) => {
  expect(resolveApiBaseUrl(inputs)).toBe(url);
});
