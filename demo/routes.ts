type Route = { method: string; path: string };

/** A path without parameter names. "~" sorts after all letters, so parameters come after words. */
const shapeOf = ({ path }: Route) => path.replace(/:[^/]+|\*/g, "~");

const compare = (a: string, b: string) => Number(a > b) - Number(a < b);

/** Puts "/charts/latest" before "/charts/:id", whichever files they are in. */
export const inOrder = <T extends Route>(routes: readonly T[]) =>
  [...routes].sort((a, b) => compare(shapeOf(a), shapeOf(b)));

/** Requests with more than one endpoint. */
export const findDoubles = (routes: readonly Route[]) =>
  routes
    .map((route) => `${route.method} ${shapeOf(route)}`)
    .filter((name, index, names) => names.indexOf(name) !== index);
