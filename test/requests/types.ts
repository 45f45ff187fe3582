/**
 * The request a method sends: its name (with its sub-group, if it has one), its arguments, verb and
 * address, and what is not the default: `body` as JSON, or `form` as the fields that the method itself appends
 * (none for a form that the caller hands over ready).
 */
export type Request = [
  method: string,
  args: unknown[],
  line: string,
  rest?: { body?: unknown; form?: unknown[][]; timeoutMs?: number },
];

export type Requests = Request[];
