/*
 * Calls API methods with the arguments from the tables in ./requests and compares what they would
 * send. ApiClient.request is replaced by a recorder, so nothing leaves the test. Each call is
 * turned back into a table row, which lets whole tables be compared, and a last check makes sure
 * that methods and tables cover each other.
 */
import { ApiClient, type RequestOptions } from "@/api/client";
import * as registry from "@/api/registry";
import type { Requests } from "./requests/types";

// Compare the file's reference, not its contents.
jest.mock("@/platform/filePart", () => ({ filePart: (file: unknown) => file }));

type Call = (...args: unknown[]) => unknown;
type Group = { [name: string]: Call | Group };

/** All methods of a group, with those of sub-groups as "changelog.list". */
function methods(group: Group, prefix = ""): [string, Call][] {
  // Sub-groups are walked with a longer prefix: `list` inside `changelog` is reached with
  // "changelog." and becomes "changelog.list".
  return Object.entries(group).flatMap(([name, member]): [string, Call][] =>
    typeof member === "function" ? [[prefix + name, member]] : methods(member, `${prefix}${name}.`),
  );
}

/**
 * Other exports of the registry are left out by their names.
 */
const groups = Object.entries(registry).filter(([name]) => name.endsWith("Api")) as unknown as [
  string,
  Group,
][];

let sent: [string, RequestOptions | undefined][];
let fields: unknown[][];

beforeEach(() => {
  // On the prototype, so that it holds for whichever instance a group uses.
  jest.spyOn(ApiClient.prototype, "request").mockImplementation(async (path, options) => {
    sent.push([path, options]);
    return undefined as never;
  });
  // Node's FormData would turn a file reference into text.
  jest.spyOn(FormData.prototype, "append").mockImplementation((...field) => fields.push(field));
});

test.each(groups)("%s sends what the service expects", (name, group) => {
  // The file is named without "Api", its export with it: "fridgeApi" is read from
  // ./requests/fridge.
  const table: Requests = require(`./requests/${name.replace("Api", "")}`)[name];
  const calls = new Map(methods(group));

  const actual = table.map(([method, args]) => {
    // Emptied for each row, so that sent[0] belongs to this call.
    sent = [];
    fields = [];
    const result = calls.get(method)?.(...args);
    // A method that returns text has built it without a request, so the text itself is compared.
    if (typeof result === "string") return [method, args, result];
    // Without a request the path is empty and `requests: 0` is added below, so such a row can't
    // pass by accident.
    const [path, { method: verb = "GET", body, ...rest } = {}] = sent[0] ?? [""];
    const more = {
      ...(body instanceof FormData
        ? { form: fields }
        : body !== undefined && { body: JSON.parse(JSON.stringify(body)) }),
      ...rest,
      ...(sent.length !== 1 && { requests: sent.length }),
    };
    const line = `${verb} ${path}`;
    return Object.keys(more).length ? [method, args, line, more] : [method, args, line];
  });

  expect(actual).toEqual(table);
  // Fails for a method that has no row, so a new one needs an entry in its table.
  expect([...new Set(table.map(([method]) => method))].sort()).toEqual([...calls.keys()].sort());
});
