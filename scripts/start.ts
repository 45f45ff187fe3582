/*
 * Builds the preview before the server starts, then prints where it runs; a port that is already
 * taken ends the process with a hint.
 */
import { start } from "../demo/serve.ts";
import { buildPreview } from "./preview.ts";

const port = Number(process.env.PORT ?? 3001);
await buildPreview();
try {
  await start(port);
} catch (error) {
  if ((error as NodeJS.ErrnoException).code !== "EADDRINUSE") throw error;
  console.error(`Port ${port} is in use. Choose another one: PORT=3002 npm start`);
  process.exit(1);
}
console.log(`
Tavoro runs at http://localhost:${port}

  player         mina / tavoro
  newcomer       newcomer / tavoro
  administrator  admin / tavoro
`);
