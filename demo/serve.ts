/** Serves the browser preview and the stand-in service on one port. */
import "./resolve.ts";
import type { IncomingMessage } from "node:http";
import { getRequestListener, serve } from "@hono/node-server";
import { serveStatic } from "@hono/node-server/serve-static";

const { createService } = await import("./service.ts");

/** Only the service, for a server that serves the app itself. */
export function createAnswers() {
  const { app } = createService();
  return {
    answer: getRequestListener(app.fetch),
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
    const started = serve({ fetch: app.fetch, port }, () => resolve(started));
    started.on("error", reject);
  });
  return { server, service };
}
