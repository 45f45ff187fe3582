/*
 * Pins down where the token appears in the three texts, and checks the pasted code for syntax
 * without running it.
 */
import { integrationSnippets, PLACEHOLDER_TOKEN } from "./integration";

const textsWith = (token?: string) => integrationSnippets(token).map(({ text }) => text);

test("a token stands in the prompt once, in each command, and never in the script", () => {
  // Splitting at the token gives one piece more than there are tokens: three tokens make four
  // pieces, so 4 - 1 = 3.
  const times = (texts: string[], token: string) =>
    texts.map((text) => text.split(token).length - 1);
  // The counts follow the order of the snippets: prompt, curl commands, script.
  expect(times(textsWith(), PLACEHOLDER_TOKEN)).toEqual([1, 3, 0]);
  expect(times(textsWith("tavoro_new"), "tavoro_new")).toEqual([1, 3, 0]);
  expect(textsWith("tavoro_new").join()).not.toContain(PLACEHOLDER_TOKEN);
  expect(textsWith("tavoro_new")[0]).toContain("\nToken: tavoro_new\n");
});

test("the prompt keeps its length, and the scripts are valid", () => {
  const [prompt = "", , script = ""] = textsWith();
  expect(prompt.split("\n")).toHaveLength(179);
  // Three headings with a rule above and below each make six.
  expect(prompt.match(/^═{71}$/gm)).toHaveLength(6);
  const example = prompt.split("EXAMPLE (server)\n")[1] ?? "";
  for (const code of [example, script]) {
    // The Function constructor parses the code but never calls it. The async wrapper is needed
    // because both texts use await at their top level.
    expect(() => new Function(`return async () => {${code}}`)).not.toThrow();
  }
});
