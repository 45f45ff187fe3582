/*
 * Tests how the service puts its routes in order and how planned answers replace real ones. The
 * route helpers are tried on the real routes as well as on small made-up lists.
 */
import { createAsk } from "./ask";
import { findDoubles, inOrder } from "./routes";
import { createService } from "./service";

const service = createService();
const ask = createAsk(service);

test("no two groups answer the same request", () => {
  // Middleware and the catch-all are registered for "ALL" and overlap other routes on purpose, so
  // they are left out.
  expect(findDoubles(service.app.routes.filter(({ method }) => method !== "ALL"))).toEqual([]);
  const get = (path: string) => ({ method: "GET", path });
  // Parameter names don't count: "/x/:id" and "/x/:name" both become "/x/~", while "/x/latest"
  // stays apart.
  expect(findDoubles([get("/x/:id"), get("/x/latest"), get("/x/:name")])).toEqual(["GET /x/~"]);
});

test("a word in a path goes before a parameter, whatever the order of the files", () => {
  const paths = ["/x/:id/plays", "/x/:id", "/x/latest", "/:kind/latest"];
  const order = inOrder(paths.map((path) => ({ method: "GET", path }))).map(({ path }) => path);
  expect(order).toEqual(["/x/latest", "/x/:id", "/x/:id/plays", "/:kind/latest"]);
});

test("bad weather can be planned for one method, and a held answer can then fail", async () => {
  const lists = "/api/songs/lists";
  service.next(`POST ${lists}`, { status: 503 });
  const release = service.hold(`GET ${lists}`, { status: 500, body: { error: "Too late" } });
  expect((await ask(lists, "mina", "POST", { name: "Soon" })).status).toBe(503);
  // Not awaited, so that this request takes the plan and waits. A plan serves one request only, so
  // the same request just below is answered at once.
  const held = ask(lists, "mina");
  expect((await ask(lists, "mina")).status).toBe(200);
  release();
  expect(await held).toEqual({ status: 500, answer: { error: "Too late" } });
});
