/**
 * The types of all query keys: the first element, and what follows it. Each area declares its own beside its queries:
 *
 *     declare module "@/api/queryKeys" {
 *       interface QueryKeys {
 *         "chart-difficulty": [chartId: number];
 *       }
 *     }
 *
 * An undeclared key is a type error, and so is a string id where the others have a number: it would never match.
 */
// biome-ignore lint/suspicious/noEmptyInterface: the areas fill it
export interface QueryKeys {}

type Key<Root extends keyof QueryKeys> = Root extends unknown
  ? readonly [Root, ...QueryKeys[Root]]
  : never;

declare module "@tanstack/react-query" {
  interface Register {
    queryKey: Key<keyof QueryKeys>;
  }
}
