/*
 * Reads the daily highlights three times from one service: as they are, after one post is deleted,
 * and with the clock moved on.
 */
import type { DailyHighlights } from "@/api/records/highlights";
import { createAsk } from "./ask";
import { createService } from "./service";

const path = "/api/social/daily-highlights";

// Puts the real clock back even when an expectation fails midway.
afterEach(() => jest.restoreAllMocks());

test("highlights are today's, else the latest, and go with their post", async () => {
  const ask = createAsk(createService());
  const read = async () => (await ask<DailyHighlights>(path, "mina")).answer;
  const today = await read();
  expect(today).toMatchObject({ topReplaysIsFallback: false, topClearsIsFallback: false });

  const own = today.topUpscores?.find(({ username }) => username === "mina")?.upscore_id;
  await ask(`/api/social/upscores/${own}`, "mina", "DELETE");
  expect((await read()).topUpscores?.map(({ upscore_id }) => upscore_id)).not.toContain(own);

  // Three days on, nothing is from today any more. The service must then fall back to older
  // replays and clears instead of sending empty lists.
  const later = Date.now() + 3 * 86_400_000;
  jest.spyOn(Date, "now").mockReturnValue(later);
  const recent = await read();
  expect(recent).toMatchObject({ topReplaysIsFallback: true, topClearsIsFallback: true });
  expect(recent.topReplays?.length).toBeGreaterThan(0);
});
