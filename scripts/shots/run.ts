/** Takes screenshots of pages. Run it without arguments for its options. */
import { parseArgs } from "node:util";
import type { Page } from "playwright-core";
import { openPreview } from "../openPreview.ts";
import { scaleText, setInsets } from "./phone.ts";
import { watchRest } from "./rest.ts";

const usage = `
npm run shots -- /feed /song/412 --as mina --width 360 --text 1.3

writes dist/shots/feed-….png and so on, in the dark and the light theme. Options:

  --as NAME            the signed-in user (mina); "nobody" for a visitor
  --width, --height    the size of the window (412 × 915)
  --insets T,R,B,L     the safe-area insets of system bars and camera
  --text FACTOR        the text size
  --lang CODE          the language: en, ko, es or id
  --theme NAME         only "dark" or only "light"
  --answer PATH=WHAT   the response to requests below PATH: a status, JSON, or "never"
  --name NAME          a file name for the pictures, instead of all the options

Before the picture, in the given order:

  --press NAME         presses a button, tab, link or text
  --type FIELD=TEXT    fills in a field
  --scroll PIXELS      scrolls whatever is in the middle of the page
`;

/**
 * Returns only with at least one path. An unknown option makes `parseArgs` throw, and its message
 * is printed above the usage; either way the command ends with 1.
 */
function readCommand() {
  // If such an option is repeated, the last value counts; those of `many` are collected.
  const one = { type: "string" } as const;
  const many = { type: "string", multiple: true } as const;
  try {
    const command = parseArgs({
      allowPositionals: true,
      tokens: true,
      options: {
        as: { ...one, default: "mina" },
        width: { ...one, default: "412" },
        height: { ...one, default: "915" },
        text: { ...one, default: "1" },
        lang: { ...one, default: "en" },
        theme: one,
        insets: one,
        name: one,
        answer: many,
        press: many,
        type: many,
        scroll: many,
      },
    });
    if (command.positionals.length) return command;
  } catch (error) {
    console.error((error as Error).message);
  }
  console.error(usage);
  process.exit(1);
}

const { positionals: paths, values, tokens } = readCommand();
const viewport = { width: Number(values.width), height: Number(values.height) };
/**
 * Without the option each theme is compared with itself, so both stay. A name that is neither
 * leaves no theme and thus no picture.
 */
const themes = (["dark", "light"] as const).filter((theme) => theme === (values.theme ?? theme));

/** "a=b=c" as "a" and "b=c". */
const split = (text: string) => [text.replace(/=.*/s, ""), text.replace(/^[^=]*=/, "")] as const;
/**
 * "/api=404" becomes "/api" and "404".
 */
const answers = (values.answer ?? []).map(split);

/**
 * The keys are names of options: a new step also needs its entry in `readCommand`, among those
 * that may be repeated.
 */
const steps: Record<string, (page: Page, value: string) => Promise<unknown>> = {
  // `first` goes by the order in the document, not by the order of these alternatives.
  press: (page, name) =>
    page
      .getByRole("button", { name })
      .or(page.getByRole("tab", { name }))
      .or(page.getByRole("link", { name }))
      .or(page.getByText(name))
      .filter({ visible: true })
      .first()
      .tap(),
  // Replaces what the field contains. Only the first "=" separates, so the text may contain more
  // of them.
  type(page, value) {
    const [field, text] = split(value);
    const fields = page.getByLabel(field).or(page.getByPlaceholder(field));
    return fields.filter({ visible: true }).first().fill(text);
  },
  // The wheel turns wherever the mouse is, hence the move to the middle first.
  async scroll(page, distance) {
    await page.mouse.move(viewport.width / 2, viewport.height / 2);
    await page.mouse.wheel(0, Number(distance));
  },
};

/**
 * Everything here has to be set before the first `goto`, as init scripts and changed responses
 * only affect what loads afterwards. It reads `preview`, so it can't be called before that is
 * opened.
 */
async function openPhone() {
  const options = { viewport, locale: values.lang };
  const page = await (values.as === "nobody"
    ? preview.openPhone(options)
    : preview.openAs(values.as, options));
  // Shorter than what `openPreview` sets, so that a step that finds nothing gives up after 5 s.
  // Loading a page may take longer.
  page.setDefaultTimeout(5_000);
  page.setDefaultNavigationTimeout(60_000);
  // Don't preload the code of other pages.
  await page.addInitScript(() => {
    window.requestIdleCallback = () => 0;
  });
  if (values.text !== "1") await scaleText(page, Number(values.text));
  if (values.insets) await setInsets(page, values.insets);
  for (const [path, what] of answers) {
    // Exactly three digits are a status, sent with an empty object. Anything else is the body, and
    // the status is then the library's default, 200.
    const status = /^\d{3}$/.test(what) ? Number(what) : undefined;
    const answer = { status, contentType: "application/json", body: status ? "{}" : what };
    // With "never" the handler returns without answering, which keeps the request open. If several
    // paths match, the last one given wins, as the library asks the newest route first.
    await page.route(
      ({ pathname }) => pathname.startsWith(path),
      (route) => (what === "never" ? undefined : route.fulfill(answer)),
    );
  }
  return page;
}

/** Contains all options, so that different pictures don't overwrite each other. */
function nameOf(path: string, theme: string) {
  // Tokens are what was typed, so defaults stay out of the name. "/song/412" with `--width 360`
  // becomes "song-412-width-360-dark".
  const special = tokens.flatMap((token) =>
    token.kind === "option" && token.name !== "theme" ? [token.name, token.value] : [],
  );
  // The path stays even with `--name`, which keeps the pictures of several paths apart.
  const words = [path === "/" ? "home" : path, ...(values.name ? [values.name] : special), theme];
  return words
    .join(" ")
    .replace(/[^\p{L}\d.]+/gu, "-")
    .replace(/^-/, "");
}

/**
 * Only marks the command as failed; the remaining pictures are still taken.
 */
function complain(problem: string) {
  // Failures from --answer are intended.
  if (answers.some(([path]) => problem.includes(path))) return;
  console.error(problem);
  process.exitCode = 1;
}

const preview = await openPreview();
const page = await openPhone();
/**
 * Has to listen before the first page loads, to count its requests. With "never" one may stay open
 * for good, so each wait would use up all its patience: hence the shorter one.
 */
const rest = watchRest(page, answers.some(([, what]) => what === "never") ? 2_000 : 10_000);

// All paths share one page, and the steps are repeated on each.
for (const path of paths) {
  await page.goto(path);
  await rest();
  // `values` groups the steps by option; only the tokens keep the order between, say, a press and
  // a type.
  for (const token of tokens) {
    const step = token.kind === "option" && steps[token.name];
    if (!step) continue;
    const { name, value = "" } = token;
    // Go on: the picture shows why it failed.
    await step(page, value).catch(() => complain(`${path}: --${name} "${value}" finds nothing`));
    await rest();
  }
  // Switching the theme doesn't reload the page, so both pictures show the state the steps led to.
  for (const theme of themes) {
    const file = `dist/shots/${nameOf(path, theme)}.png`;
    await page.emulateMedia({ colorScheme: theme });
    await page.screenshot({ path: file, animations: "disabled" });
    console.log(file);
  }
}
await preview.close();
// A message that came up on several paths is printed once.
new Set(preview.problems).forEach(complain);
