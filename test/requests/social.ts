/*
 * States the requests expected from a social client: feeds, posts, plays, comments, pumps, song of
 * the week and follows. Posts, upscores, clears and weekly challenge plays have parallel routes
 * that differ only in one path segment, so a copied method pointing at the wrong resource fails
 * its own row. The comment calls share two expected bodies declared below, which holds them all to
 * one shape. Changing either constant therefore affects every row that refers to it.
 */
import type { Requests } from "./types";

/**
 * Already carries its own file name, so its form entry has two elements.
 */
const photo = { uri: "file:///photo.png", name: "photo.png", type: "image/png" };
/**
 * Has no name of its own; the expected entry adds "photo.jpg", which a multipart upload needs as a
 * file name.
 */
const bytes = new Blob(["x"]);
/**
 * The whole fourth element of a row, not just a body. A comment without a parent must send
 * parent_id as null instead of leaving the key out.
 */
const newThread = { body: { content: "Hi", parent_id: null } };
/**
 * The reply case: the third argument "7" arrives as parent_id and stays a string. It is reused
 * across the resource types, including song of the week.
 */
const answer = { body: { content: "Hi", parent_id: "7" } };
/**
 * The empty caption and the false flag must both reach the body.
 */
const pick = { chart_id: 5, caption: "", is_challenge: false };

/**
 * Defaults differ by method. exploreFeed uses following even when scope is an empty string,
 * songOfWeekFeed uses global, and latestReplayComments uses 10 but keeps an explicit 0. userPosts
 * leaves out page 1 and sends page 3. The mine option becomes mine=1 when true and disappears when
 * false. lookupPlay keeps each field, so an empty mode gives mode= and a zero score gives score=0,
 * unlike activity, which drops empty filters. createPost skips empty content and youtubeUrl,
 * leaving only the image, and repeats the images key once per file in the order given.
 */
export const socialApi: Requests = [
  ["feed", [], "GET /api/social/feed"],
  ["feed", [{ scope: "global", page: 2 }], "GET /api/social/feed?page=2&scope=global"],
  ["activity", [], "GET /api/social/activity"],
  ["activity", [{ before: "", group: "" }], "GET /api/social/activity"],
  [
    "activity",
    [{ group: "plays", before: "a b" }],
    "GET /api/social/activity?before=a+b&group=plays",
  ],
  ["recentActivity", [], "GET /api/social/recent-activity"],
  ["exploreFeed", [], "GET /api/social/feed/explore?scope=following"],
  ["exploreFeed", [{ scope: "" }], "GET /api/social/feed/explore?scope=following"],
  [
    "exploreFeed",
    [{ cursor: "a b", scope: "me" }],
    "GET /api/social/feed/explore?scope=me&cursor=a+b",
  ],
  ["dailyHighlights", [], "GET /api/social/daily-highlights"],
  ["post", ["a/b"], "GET /api/social/posts/a%2Fb"],
  [
    "createPost",
    [{ images: [photo, bytes], youtubeUrl: "https://a.example/b", content: "Hi" }],
    "POST /api/social/posts",
    {
      form: [
        ["content", "Hi"],
        ["youtube_url", "https://a.example/b"],
        ["images", photo],
        ["images", bytes, "photo.jpg"],
      ],
      timeoutMs: 30_000,
    },
  ],
  [
    "createPost",
    [{ images: [photo], youtubeUrl: "", content: "" }],
    "POST /api/social/posts",
    { form: [["images", photo]], timeoutMs: 30_000 },
  ],
  ["deletePost", ["a/b"], "DELETE /api/social/posts/a%2Fb"],
  ["userPosts", ["a/b"], "GET /api/social/posts/user/a%2Fb"],
  ["userPosts", [1, 1], "GET /api/social/posts/user/1"],
  ["userPosts", [1, 3], "GET /api/social/posts/user/1?page=3"],
  ["upscoreById", ["a/b"], "GET /api/social/upscores/a%2Fb"],
  ["clearById", ["a/b"], "GET /api/social/clears/a%2Fb"],
  ["deleteUpscore", ["a/b"], "DELETE /api/social/upscores/a%2Fb"],
  ["deleteClear", ["a/b"], "DELETE /api/social/clears/a%2Fb"],
  ["getPlay", ["a/b"], "GET /api/social/plays/a%2Fb"],
  [
    "lookupPlay",
    [{ user_id: "u", score: 0, level: 0, mode: "", song_title: "a b" }],
    "GET /api/social/plays/lookup?song_title=a+b&mode=&level=0&score=0&user_id=u",
  ],

  ["comments", ["a/b"], "GET /api/social/posts/a%2Fb/comments"],
  ["addPostComment", ["a/b", "Hi"], "POST /api/social/posts/a%2Fb/comments", newThread],
  ["addPostComment", [1, "Hi", "7"], "POST /api/social/posts/1/comments", answer],
  ["upscoreComments", ["a/b"], "GET /api/social/upscores/a%2Fb/comments"],
  ["addUpscoreComment", ["a/b", "Hi", "7"], "POST /api/social/upscores/a%2Fb/comments", answer],
  ["clearComments", ["a/b"], "GET /api/social/clears/a%2Fb/comments"],
  ["addClearComment", ["a/b", "Hi", "7"], "POST /api/social/clears/a%2Fb/comments", answer],
  ["weeklyChallengePlayComments", ["a/b"], "GET /api/social/weekly-challenge-plays/a%2Fb/comments"],
  [
    "addWeeklyChallengePlayComment",
    ["a/b", "Hi", "7"],
    "POST /api/social/weekly-challenge-plays/a%2Fb/comments",
    answer,
  ],
  ["playComments", ["a/b"], "GET /api/social/plays/a%2Fb/comments"],
  ["addPlayComment", ["a/b", "Hi", "7"], "POST /api/social/plays/a%2Fb/comments", answer],
  ["deletePlayComment", ["a/b"], "DELETE /api/social/plays/comments/a%2Fb"],
  ["latestReplayComments", [], "GET /api/social/replay-comments/latest?limit=10"],
  [
    "latestReplayComments",
    [25, { mine: true }],
    "GET /api/social/replay-comments/latest?limit=25&mine=1",
  ],
  ["latestReplayComments", [0, { mine: false }], "GET /api/social/replay-comments/latest?limit=0"],

  ["pumpPost", ["a/b"], "POST /api/social/posts/a%2Fb/pump"],
  ["pumpUpscore", ["a/b"], "POST /api/social/upscores/a%2Fb/pump"],
  ["pumpClear", ["a/b"], "POST /api/social/clears/a%2Fb/pump"],
  ["pumpWeeklyChallengePlay", ["a/b"], "POST /api/social/weekly-challenge-plays/a%2Fb/pump"],
  ["pumpComment", ["play", "a/b"], "POST /api/social/comments/play/a%2Fb/pump"],
  ["postPumps", ["a/b"], "GET /api/social/posts/a%2Fb/pumps"],
  ["upscorePumps", ["a/b"], "GET /api/social/upscores/a%2Fb/pumps"],
  ["clearPumps", ["a/b"], "GET /api/social/clears/a%2Fb/pumps"],
  ["weeklyChallengePlayPumps", ["a/b"], "GET /api/social/weekly-challenge-plays/a%2Fb/pumps"],

  ["songOfWeekFeed", [], "GET /api/social/song-of-week?scope=global"],
  ["songOfWeekFeed", ["a b"], "GET /api/social/song-of-week?scope=a%20b"],
  ["songOfWeekMe", [], "GET /api/social/song-of-week/me"],
  ["setSongOfWeekMe", [pick], "PUT /api/social/song-of-week/me", { body: pick }],
  ["songOfWeekDetail", ["a/b"], "GET /api/social/song-of-week/a%2Fb"],
  ["songOfWeekComments", ["a/b"], "GET /api/social/song-of-week/a%2Fb/comments"],
  [
    "addSongOfWeekComment",
    ["a/b", "Hi", "7"],
    "POST /api/social/song-of-week/a%2Fb/comments",
    answer,
  ],
  ["deleteSongOfWeekComment", ["a/b"], "DELETE /api/social/song-of-week/comments/a%2Fb"],

  ["counts", ["a/b"], "GET /api/social/counts/a%2Fb"],
  ["followers", ["a/b"], "GET /api/social/followers/a%2Fb"],
  ["following", ["a/b"], "GET /api/social/following/a%2Fb"],
  ["followStatus", ["a/b"], "GET /api/social/follow-status/a%2Fb"],
  ["follow", ["a/b"], "POST /api/social/follow/a%2Fb"],
  ["unfollow", ["a/b"], "DELETE /api/social/follow/a%2Fb"],
  ["activityNotifications", ["a/b"], "GET /api/social/activity-notifications/a%2Fb"],
  [
    "setActivityNotifications",
    ["a/b", { notify_posts: false }],
    "PUT /api/social/activity-notifications/a%2Fb",
    { body: { notify_posts: false } },
  ],
];
