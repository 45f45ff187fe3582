/*
 * Checks which video, and which part of it, a pasted link names, and the addresses built from
 * that. The table mixes bare ids, full links, partial links and times that can't be read; the
 * other tests cover the player's start and end and the escaping of odd ids.
 */
import { buildYouTubeEmbedSrc, buildYouTubeThumbnailUrl, parseYouTubeUrl } from "./youTube";

/**
 * Eleven characters, with a hyphen and an underscore: the length the search pattern asks for. The
 * table cuts one off and adds one to miss it.
 */
const id = "dQw4-w9_gXc";

test.each([
  [undefined, "", 0, 0],
  ["  ", "", 0, 0],
  [` ${id} `, id, 0, 0],
  [id.slice(1), "", 0, 0],
  [`${id}x`, "", 0, 0],
  [`https://www.youtube.com/watch?v=${id}&t=1m30s`, id, 90, 0],
  [`https://m.youtube.com/watch?list=PL1&v=${id}#t=45`, id, 45, 0],
  [`https://youtube.com/shorts/${id}?start=10&t=20&end=0h1m`, id, 10, 60],
  [`https://www.youtube.com/live/${id}?t=1h2m3s`, id, 3723, 0],
  [`https://YouTu.be/${id}?t=42`, id, 42, 0],
  [`youtu.be/${id}?t=42`, id, 0, 0],
  [`look: youtube.com/embed/${id}and more`, id, 0, 0],
  [`https://youtu.be/${id}?t=1:30`, id, 0, 0],
  [`https://youtu.be/${id}?t=1m30`, id, 0, 0],
  ['https://video.example/watch?v="><b>', '"><b>', 0, 0],
  ["https://video.example/clips/1", "", 0, 0],
])("%j names the video %j from %d to %d", (link, videoId, startSeconds, endSeconds) => {
  expect(parseYouTubeUrl(link)).toEqual({ videoId, startSeconds, endSeconds });
});

test("the player's address keeps only an end that lies behind the start", () => {
  const player = `https://www.youtube.com/embed/${id}`;
  // An end equal to the start is dropped, since it has to be greater. A start of 0, as in the next
  // case, is left out too.
  expect(buildYouTubeEmbedSrc(`https://youtu.be/${id}?t=90&end=90`, { autoplay: true })).toBe(
    `${player}?start=90&autoplay=1&playsinline=1&rel=0`,
  );
  expect(buildYouTubeEmbedSrc(`https://youtu.be/${id}?end=30`)).toBe(
    `${player}?end=30&playsinline=1&rel=0`,
  );
  expect(buildYouTubeEmbedSrc("no video")).toBe("");
});

test("an odd id stays one step of the path", () => {
  const link = "https://video.example/watch?v=a/b?c";
  expect(buildYouTubeEmbedSrc(link)).toContain("/embed/a%2Fb%3Fc?");
  expect(buildYouTubeThumbnailUrl(link)).toBe("https://i.ytimg.com/vi/a%2Fb%3Fc/hqdefault.jpg");
  expect(buildYouTubeThumbnailUrl("")).toBe("");
});
