type Route = { method: string; path: string };

/** A path without the names of its parameters. "~" comes after all letters, and so after any word in its place. */
const shapeOf = ({ path }: Route) => path.replace(/:[^/]+|\*/g, "~");

const compare = (a: string, b: string) => Number(a > b) - Number(a < b);

/** "/charts/latest" goes before "/charts/:id", whichever file they are in. */
export const inOrder = <T extends Route>(routes: readonly T[]) =>
  [...routes].sort((a, b) => compare(shapeOf(a), shapeOf(b)));

/** Requests that two endpoints answer. */
export const findDoubles = (routes: readonly Route[]) =>
  routes
    .map((route) => `${route.method} ${shapeOf(route)}`)
    .filter((name, index, names) => names.indexOf(name) !== index);
