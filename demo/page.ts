import { html } from "hono/html";

type Content = ReturnType<typeof html>;

/** A simple page of the service's website. Inserted values are escaped. */
export const page = (title: string, content: Content | Content[]) => html`<!doctype html>
  <html lang="en">
    <meta charset="utf-8">
    <meta name="viewport" content="width=device-width">
    <title>${title}</title>
    <body style="font:17px/1.6 system-ui;max-width:34em;margin:3em auto;padding:0 1em">
      <h1>${title}</h1>
      ${content}`;

/** A page that leads to the ones right below its own address. */
export const menu = (
  title: string,
  address: string,
  pages: Readonly<Record<string, readonly [title: string, ...rest: unknown[]]>>,
) =>
  page(
    title,
    Object.entries(pages).map(
      ([name, [title]]) => html`<p><a href="${address}/${name}">${title}</a></p>`,
    ),
  );
