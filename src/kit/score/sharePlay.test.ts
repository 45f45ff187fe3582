/*
 * Checks the two ways in which `sharePlay` sends a play out, as a downloaded picture or as a link,
 * and the cases that end without either. The platform's `share` is replaced by fakes that succeed
 * by default, and single tests override one answer at a time.
 */
import { share } from "@/platform/share";
import { sharePlay } from "./sharePlay";

// Jest lifts this call above the imports, so `sharePlay` already receives the fakes.
jest.mock("@/platform/share", () => ({
  share: {
    text: jest.fn(async () => "shared"),
    canSendFiles: jest.fn(async () => true),
    download: jest.fn(async (_url: string, name: string) => ({
      status: 200,
      uri: `/cache/${name}`,
    })),
    jpeg: jest.fn(async () => {}),
  },
}));

const { text, download, jpeg, canSendFiles } = jest.mocked(share);
const play = {
  play_id: 42,
  chart_id: 7,
  username: "mina",
  song_title: "Neon Tide",
  score: 990_000,
  played_at_utc: "2025-03-01 18:05:00",
};
const isHere = () => true;
const page = "https://tavoro.example/play/42";

// Clears the recorded calls but keeps the default answers given above.
beforeEach(() => jest.clearAllMocks());

test("a play goes out as its picture", async () => {
  await sharePlay(play, isHere);
  expect(download).toHaveBeenCalledWith(
    "https://tavoro.example/og/play/42/story.jpg?v=2025-03-01%2018%3A05%3A00",
    "tavoro-score-42.jpg",
  );
  expect(jpeg).toHaveBeenCalledWith("/cache/tavoro-score-42.jpg", `@mina · Neon Tide — ${page}`);
  expect(text).not.toHaveBeenCalled();
});

test("a picture that can't be drawn, or comes too late, ends it without a word", async () => {
  // Only the first call gets the 404. The second downloads with status 200 and is stopped by
  // `isHere` alone.
  download.mockResolvedValueOnce({ status: 404, uri: "" });
  await sharePlay(play, isHere);
  await sharePlay(play, () => false);
  expect([jpeg, text].flatMap(({ mock }) => mock.calls)).toEqual([]);
});

test("an id from a link stays within the file's name", async () => {
  // The address keeps the whole id, encoded, so "%2F" turns into "%252F". The file's name drops
  // all but letters, digits, "_" and "-". Without a date, the id also serves as the version.
  await sharePlay({ play_id: "../a/b_1-2%2F" }, isHere);
  expect(download).toHaveBeenCalledWith(
    "https://tavoro.example/og/play/..%2Fa%2Fb_1-2%252F/story.jpg?v=..%2Fa%2Fb_1-2%252F",
    "tavoro-score-ab_1-22F.jpg",
  );
});

test("without a picture to share, the link goes out", async () => {
  // Once is enough: the second call has no play id and goes to the link before it asks about
  // files.
  canSendFiles.mockResolvedValueOnce(false);
  await sharePlay(play, isHere);
  await sharePlay({ ...play, play_id: undefined, username: null }, isHere);
  const line = "Neon Tide · SSS · 990,000";
  // Without a play id the link leads to the song by `chart_id`, and without a username the title
  // is the song alone.
  expect(text.mock.calls).toEqual([
    ["@mina · Neon Tide", `${line}\n${page}`],
    ["Neon Tide", `${line}\nhttps://tavoro.example/song/7`],
  ]);
  expect(download).not.toHaveBeenCalled();
});
