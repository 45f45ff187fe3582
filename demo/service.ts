import { readdirSync } from "node:fs";
import { createRequire } from "node:module";
import { resolve } from "node:path";
import { Hono } from "hono";
import { HTTPException } from "hono/http-exception";
import type { Endpoints, Env } from "./call.ts";
import { inOrder } from "./routes.ts";
import { createWorld } from "./world/world.ts";

const here = resolve("demo");
// Loads a file by name in both Node and Jest.
const load = createRequire(`${here}/service.ts`);

/** Every file in `groups/` is loaded as a group of endpoints. */
const groups = readdirSync(`${here}/groups`, { encoding: "utf8", recursive: true })
  .filter((file) => file.endsWith(".ts"))
  .map((file) => {
    const { endpoints } = load(`./groups/${file}`) as { endpoints?: Endpoints };
    if (!endpoints) throw new Error(`demo/groups/${file} exports no "endpoints"`);
    return endpoints;
  });

type Answer = {
  status?: number;
  body?: unknown;
  delayMs?: number;
  until?: Promise<void>;
  /** The service does its work all the same: only its answer is replaced. */
  afterwards?: boolean;
};

const answerOf = ({ status, body }: Answer) =>
  typeof body === "string"
    ? new Response(body, { status })
    : Response.json(body ?? { error: `Planned failure ${status}` }, { status });

/** Whoever sends a form writes each line break as two characters. */
function joinLines(form: FormData) {
  const fields = [...form];
  for (const [name] of fields) form.delete(name);
  for (const [name, value] of fields) {
    if (typeof value === "string") form.append(name, value.replaceAll("\r\n", "\n"));
    else form.append(name, value);
  }
}

/** The stand-in for the backend service. Everything is in memory. */
export function createService() {
  let world = createWorld();
  let weather: { request: string; answer: Answer }[] = [];
  let requests: { method: string; path: string; body: string }[] = [];

  const app = new Hono<Env>();

  app.use("/api/*", async (c, next) => {
    const { method, path } = c.req;
    const address = path + new URL(c.req.url).search;
    const isForm = c.req.header("content-type")?.startsWith("multipart/");
    requests.push({ method, path: address, body: isForm ? "" : await c.req.text() });
    if (isForm) joinLines(await c.req.formData());

    const planned = weather.find(
      ({ request }) => path.startsWith(request) || `${method} ${path}`.startsWith(request),
    );
    if (planned) {
      weather = weather.filter((each) => each !== planned);
      const { status, delayMs, until, afterwards } = planned.answer;
      if (delayMs) await new Promise((resolve) => setTimeout(resolve, delayMs));
      await until;
      if (status && !afterwards) return answerOf(planned.answer);
    }

    const token = c.req.header("authorization")?.replace("Bearer ", "");
    if (token) {
      const user = world.account(token.replace("demo-", ""));
      // A token from before a restart may belong to a player who registered then.
      if (!user) return c.json({ error: "Your sign-in is no longer valid" }, 401);
      c.set("user", user);
    }
    await next();
    if (planned?.answer.afterwards) c.res = answerOf(planned.answer);
  });

  const all = new Hono<Env>();
  for (const addEndpoints of groups) addEndpoints(all, () => world);
  for (const { method, path, handler } of inOrder(all.routes)) app.on(method, path, handler);

  app.all("/api/*", (c) =>
    c.json({ error: `The stand-in doesn't answer ${c.req.method} ${c.req.path} yet` }, 404),
  );
  app.onError((error, c) => {
    if (error instanceof HTTPException) return error.getResponse();
    console.error(error);
    return c.json({ error: "The stand-in failed" }, 500);
  });

  return {
    app,
    get world() {
      return world;
    },
    /** The requests since the last reset. */
    get requests() {
      return requests;
    },
    /** Restores the initial world and clears planned answers and logged requests. */
    reset() {
      world = createWorld();
      weather = [];
      requests = [];
    },
    /** Plans a failure or a delay for the next request below a path: "/api/songs" or "POST /api/songs/lists". */
    next(request: string, answer: Answer) {
      weather.push({ request, answer });
    },
    /** Holds the next answer below a path until the returned function is called. It can then still fail. */
    hold(request: string, answer: Answer = {}) {
      const { promise: until, resolve: release } = Promise.withResolvers<void>();
      weather.push({ request, answer: { ...answer, until } });
      return () => release();
    },
  };
}

export type Service = ReturnType<typeof createService>;
