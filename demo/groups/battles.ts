/*
 * Serves one-on-one battles, from opening through draws and scores to the end. Each route on an
 * existing battle finds it through a chain of guards: asked looks for a battle that the viewer may
 * see, hosted also wants its host, and running also wants it unfinished. Play alternates: a draw
 * is turned down while a chart waits for scores, and a score needs that waiting chart. The end
 * needs at least one song and none waiting.
 */
import type { DuelSetup } from "@/api/groups/duels";
import { type Call, caller, type Endpoints, refuse } from "../call.ts";
import {
  asDuel,
  battlesOf,
  drawInto,
  end,
  hostOf,
  isOver,
  isShownTo,
  openBattle,
  record,
  waitingIn,
} from "../world/battles.ts";

type ScoreBody = { song_entry_id: number; player1_score: number; player2_score: number };

/**
 * Number.isInteger is false for text, so "900000" is turned down while 900000 passes. Both limits,
 * 0 and 1,000,000, are allowed.
 */
const isScore = (value: unknown) =>
  Number.isInteger(value) && Number(value) >= 0 && Number(value) <= 1_000_000;

/** 1v1 battles. Anybody may follow a public one, and only its host changes it. */
export const endpoints: Endpoints = (app, world) => {
  // A battle that the viewer may not see gets the same 404 as one that doesn't exist, so the
  // answer doesn't give it away.
  const asked = (c: Call) =>
    battlesOf(world()).find(
      (battle) => String(battle.id) === c.req.param("id") && isShownTo(battle, c.get("user")),
    ) ?? refuse(404, "There is no such battle");

  const hosted = (c: Call) => {
    const host = caller(c);
    const battle = asked(c);
    return hostOf(battle) === host.id ? battle : refuse(403, "Only the host runs this battle");
  };

  const running = (c: Call) => {
    const battle = hosted(c);
    return isOver(battle) ? refuse(409, "This battle is over") : battle;
  };

  app.get("/api/duels/:id", (c) => c.json(asDuel(asked(c))));

  app.post("/api/duels", async (c) => {
    const host = caller(c);
    const setup = await c.req.json<DuelSetup>();
    if (setup.player1_user_id === setup.player2_user_id) {
      return refuse(400, "A battle needs two different players.");
    }
    return c.json(asDuel(openBattle(world(), host, setup)));
  });

  app.patch("/api/duels/:id/visibility", async (c) => {
    const battle = hosted(c);
    const { is_public } = await c.req.json<{ is_public: boolean }>();
    // The flag is stored as a number: true becomes 1 and false becomes 0.
    battle.is_public = Number(is_public);
    return c.json({ ok: true });
  });

  app.post("/api/duels/:id/draw", async (c) => {
    const battle = running(c);
    if (waitingIn(battle)) return refuse(409, "Score the chart on the pads first");
    const drawn = drawInto(world(), battle, await c.req.json());
    return drawn
      ? c.json({ ok: true })
      : refuse(409, "No song is left at this level. Try another.");
  });

  app.post("/api/duels/:id/score", async (c) => {
    const waiting = waitingIn(running(c));
    const { song_entry_id, player1_score, player2_score } = await c.req.json<ScoreBody>();
    // The id has to be that of the waiting chart, so a form sent late for an earlier chart can't
    // put its scores on the current one.
    if (!waiting || waiting.id !== song_entry_id) return refuse(409, "This chart has its scores");
    if (!isScore(player1_score) || !isScore(player2_score)) {
      return refuse(400, "Scores go from 0 to 1,000,000");
    }
    record(waiting, player1_score, player2_score);
    return c.json({ ok: true });
  });

  app.delete("/api/duels/:id/song/:entry", (c) => {
    const battle = running(c);
    const waiting = waitingIn(battle);
    // With no chart waiting, the left side is the text "undefined", which matches no numeric id.
    if (String(waiting?.id) !== c.req.param("entry")) return refuse(409, "This chart was played");
    battle.songs = battle.songs.filter((entry) => entry !== waiting);
    return c.json({ ok: true });
  });

  app.post("/api/duels/:id/end", (c) => {
    const battle = running(c);
    if (waitingIn(battle)) return refuse(409, "Score the chart on the pads first");
    if (!battle.songs.length) return refuse(409, "Nothing has been played yet");
    end(battle);
    return c.json({ ok: true });
  });
};
