import { type Context, Hono } from "hono";
import { HTTPException } from "hono/http-exception";
import { addActivity } from "./groups/activity.ts";
import { addAuth } from "./groups/auth.ts";
import { addCheckins } from "./groups/checkins.ts";
import { addComments } from "./groups/comments.ts";
import { addFollows } from "./groups/follows.ts";
import { addMessages } from "./groups/messages.ts";
import { addModeration } from "./groups/moderation.ts";
import { addPhoenixArchive } from "./groups/phoenixArchive.ts";
import { addPiugame } from "./groups/piugame.ts";
import { addPlays } from "./groups/plays.ts";
import { addSocial } from "./groups/social.ts";
import { addSongAdmin } from "./groups/songAdmin.ts";
import { addSongs } from "./groups/songs.ts";
import { addStoryImage } from "./groups/storyImage.ts";
import { addPages } from "./pages.ts";
import { addPictures } from "./pictures.ts";
import { type Account, createWorld, type World } from "./world/world.ts";

export type Env = { Variables: { user?: Account } };
export type Call = Context<Env>;

/** What one endpoint group adds to the service. `world` is asked for at each call: a reset replaces it. */
export type AddGroup = (app: Hono<Env>, world: () => World) => void;

const groups: AddGroup[] = [
  addAuth,
  addCheckins,
  addMessages,
  addFollows,
  addModeration,
  // Before the comments: what is deleted takes none.
  addSocial,
  addActivity,
  addComments,
  addSongs,
  addSongAdmin,
  addPlays,
  addPiugame,
  addPhoenixArchive,
  addStoryImage,
  addPictures,
  addPages,
];

export const refuse = (
  status: 400 | 401 | 403 | 404 | 409,
  error: string,
  code?: string,
): never => {
  throw new HTTPException(status, { res: Response.json({ error, code }, { status }) });
};

/** The caller's account; without one the call ends here. */
export const caller = (c: Call) => c.get("user") ?? refuse(401, "Sign in first");

type Weather = { status?: number; body?: unknown; delayMs?: number; until?: Promise<void> };

/** The stand-in for the backend service: one process, all of it in memory. */
export function createService() {
  let world = createWorld();
  let weather: { path: string; next: Weather }[] = [];
  let requests: { method: string; path: string; body: string }[] = [];

  const app = new Hono<Env>();

  app.use("/api/*", async (c, next) => {
    const { method, path } = c.req;
    const address = path + new URL(c.req.url).search;
    const isForm = c.req.header("content-type")?.startsWith("multipart/");
    requests.push({ method, path: address, body: isForm ? "" : await c.req.text() });

    const planned = weather.find((each) => path.startsWith(each.path));
    if (planned) {
      weather = weather.filter((each) => each !== planned);
      const { status, body, delayMs, until } = planned.next;
      if (delayMs) await new Promise((resolve) => setTimeout(resolve, delayMs));
      await until;
      if (status) {
        return typeof body === "string"
          ? new Response(body, { status })
          : Response.json(body ?? { error: `Planned failure ${status}` }, { status });
      }
    }

    const token = c.req.header("authorization")?.replace("Bearer ", "");
    if (token) {
      const user = world.account(token.replace("demo-", ""));
      // A token from before a restart may name a player who registered then.
      if (!user) return c.json({ error: "Your sign-in is no longer valid" }, 401);
      c.set("user", user);
    }
    return next();
  });

  for (const add of groups) add(app, () => world);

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
    /** Which requests came since the last reset. */
    get requests() {
      return requests;
    },
    /** A new day: the same world as at the start, good weather, nothing asked yet. */
    reset() {
      world = createWorld();
      weather = [];
      requests = [];
    },
    /** The next request below `path` fails or takes its time. */
    next(path: string, next: Weather) {
      weather.push({ path, next });
    },
    /** The next answer below `path` waits until the returned function is called. */
    hold(path: string) {
      let release = () => {};
      const until = new Promise<void>((resolve) => {
        release = resolve;
      });
      weather.push({ path, next: { until } });
      return release;
    },
  };
}

export type Service = ReturnType<typeof createService>;
