import { serveStatic } from "@hono/node-server/serve-static";
import type { Endpoints } from "../../call.ts";

/** Each by its name: all other addresses below "/dojo" are pages of the app. */
const files = [
  "/dojo/Corvane_Ep1_16x9_v3.mp4",
  "/dojo/Corvane_Ep1_9x16_v3.mp4",
  "/dojo/Corvane_Ep1_thumb_v3.jpg",
];

/** The way to the venue as a film, wide and tall, and its poster. */
export const endpoints: Endpoints = (app) => {
  for (const file of files) app.get(file, serveStatic({ root: "demo/media" }));
};
