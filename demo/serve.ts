/** Serves the browser preview and the stand-in service on one port. */
import "./resolve.ts";
import type { IncomingMessage } from "node:http";
import { setTimeout } from "node:timers/promises";
import { getRequestListener, serve } from "@hono/node-server";
import { serveStatic } from "@hono/node-server/serve-static";

const { createService } = await import("./service.ts");

/** How many ms an answer may be late: each by a time of its own, so that they also overtake each other. */
const late = Number(process.env.LATE || 0);

type Fetch = (request: Request) => Response | Promise<Response>;

const slowed = (fetch: Fetch) => async (request: Request) => {
  const answer = await fetch(request);
  if (late && new URL(request.url).pathname.startsWith("/api/")) {
    await setTimeout(Math.random() * late);
  }
  return answer;
};

/** Only the service, for a server that serves the app itself. */
export function createAnswers() {
  const { app } = createService();
  return {
    answer: getRequestListener(slowed(app.fetch)),
    /** All other paths are the app's. */
    isOwn({ method = "GET", url = "/" }: IncomingMessage) {
      const { pathname } = new URL(url, "http://preview");
      return app.router.match(method, pathname)[0].length > 0;
    },
  };
}

export async function start(port: number, root = "dist/web") {
  const service = createService();
  const app = service.app
    .use("/_expo/static/*", async (c, next) => {
      await next();
      // Their names change with their content, so that a second visit needs no request.
      if (c.res.ok) c.header("Cache-Control", "public, max-age=31536000, immutable");
    })
    .use(serveStatic({ root }))
    // All other paths are routes of the app.
    .use(serveStatic({ path: `${root}/index.html` }));
  const server = await new Promise<ReturnType<typeof serve>>((resolve, reject) => {
    const started = serve({ fetch: slowed(app.fetch), port }, () => resolve(started));
    started.on("error", reject);
  });
  return { server, service };
}
