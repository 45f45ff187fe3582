/*
 * Plays through what happens if a second admin changes a record while the first still has the old
 * one on screen. Each case prepares the demo world and names a section, the colleague's request
 * and the buttons to press. The one test at the end opens the section, lets the colleague act and
 * only then presses. It passes if the expected message appears and the presses led to no writing
 * request.
 */
import { screen, userEvent } from "@testing-library/react-native";
import type { PendingSongList, SkillReviews } from "@/api/records/adminSongs";
import { createAsk } from "../../../demo/ask";
import { noticesOf } from "../../../demo/world/announcements";
import { groupsOf } from "../../../demo/world/groups";
import { reportsOf } from "../../../demo/world/reports";
import { listedTournaments } from "../../../demo/world/tournaments/tournaments";
import { pressLast } from "../../../test/lostAnswers/loseAnswers";
import { account, openApp, press, sent, service, type } from "../../../test/openApp";

const ask = createAsk(service);
/**
 * Asks the service directly as "frontdesk", past the screen under test, which therefore goes on
 * showing what it loaded before.
 */
const colleague = (method: string, path: string, body?: object) =>
  ask(path, "frontdesk", method, body);

const dealtWith = /^This has been dealt with or deleted meanwhile/;
const changed = /^This has been changed meanwhile, so nothing was sent/;

type Overtaken = {
  section: string;
  /** What is done before the colleague acts. */
  first?: () => Promise<unknown>;
  colleague: () => Promise<unknown>;
  /**
   * Pressed in this order. The first one also tells that the section has loaded, so it must match
   * a button that is there before the colleague acts.
   */
  presses: (string | RegExp)[];
  /**
   * Where a case leaves this out, the test expects the dealtWith message.
   */
  shows?: RegExp;
};

const pending = "/api/song-admin/pending-songs";

/** Of the first song that waits for some. */
async function addFirstChart() {
  const { answer } = await ask<PendingSongList>(pending, "frontdesk");
  const path = `${pending}/${answer.songs?.[0]?.id}/charts`;
  const chart = { mode: "Single", level: 7 };
  // The answer to the POST is read as the list again, and its first song is taken for the one just
  // changed. Its first chart is the new Single 7 only if the song had none before.
  const [song] = (await ask<PendingSongList>(path, "frontdesk", "POST", chart)).answer.songs ?? [];
  return { song, chart: song?.charts?.[0] };
}

const cases: Record<string, () => Overtaken | Promise<Overtaken>> = {
  "a report whose content was removed isn't called harmless"() {
    const { all } = reportsOf(service.world);
    // Leaves the last report alone, so that the button can belong to no other: of five, splice(0,
    // 4) removes four. The array is cut in place because the world itself holds it.
    all.splice(0, all.length - 1);
    return {
      section: "reports",
      colleague: () =>
        colleague("PATCH", `/api/moderation/reports/${all[0]?.id}`, {
          status: "resolved",
          action: "content_removed",
        }),
      presses: [/^Reviewed, no action/],
    };
  },
  "a tournament that was brought back isn't deleted"() {
    const [tournament] = listedTournaments(service.world, true);
    return {
      section: "archived",
      colleague: () =>
        colleague("PUT", `/api/tournaments/${tournament?.id}/archive`, { archived: 0 }),
      presses: [`Delete ${tournament?.name}`, "Confirm"],
    };
  },
  "a suggestion that was rejected isn't published"() {
    return {
      section: "skill-suggestions",
      async colleague() {
        const queue = "/api/song-admin/skill-suggestions";
        const { answer } = await ask<SkillReviews>(`${queue}/pending`, "frontdesk");
        // All that wait are rejected, so it doesn't matter which suggestion the pressed button
        // belongs to.
        for (const { id } of answer.suggestions ?? []) {
          await colleague("POST", `${queue}/${id}/reject`, { review_note: "No" });
        }
      },
      presses: [/^Approve & publish/, "Confirm"],
    };
  },
  "a song keeps the length that it has got"() {
    const { songs } = service.world.songs;
    // Only place 0 gives true for !place, so the first song is the one without a length. The
    // length typed is thus meant for the same song to which the colleague gives 99 seconds.
    for (const [place, song] of songs.entries()) song.isUntimed = !place;
    return {
      section: "songs",
      first: () => type("2:03 or 123", "2:03"),
      colleague: () =>
        colleague("PUT", "/api/songs/admin/durations", {
          song_group_key: songs[0]?.title,
          duration_seconds: 99,
        }),
      presses: [/^Save the length/],
    };
  },
  async "a song whose charts were taken out isn't hidden"() {
    const { chart } = await addFirstChart();
    return {
      section: "pending-songs",
      // The song stays in the list but has lost the chart that was shown with it, hence the
      // message about a change and not the one about a deletion.
      colleague: () => colleague("DELETE", `/api/song-admin/charts/${chart?.id}`),
      presses: [/^Done — hide/],
      shows: changed,
    };
  },
  async "a song that was hidden keeps its chart"() {
    const { song } = await addFirstChart();
    return {
      section: "pending-songs",
      // Once resolved, the song is no longer in the pending list, so the check before the removal
      // doesn't find it.
      colleague: () => colleague("PATCH", `${pending}/${song?.id}`, { resolved: true }),
      presses: ["Remove Single 7"],
    };
  },
  "a notice with another text isn't deleted"() {
    const notice = noticesOf(service.world).find(({ title }) => title?.startsWith("Shoes on"));
    return {
      section: "notices",
      // Only the content changes. The title stays, so the button keeps its name and the difference
      // has to be found in the text.
      colleague: () =>
        colleague("PUT", `/api/notices/${notice?.id}`, { content: "Socks are fine." }),
      presses: ["Delete “Shoes on the pads, please”", "Confirm"],
      shows: changed,
    };
  },
  "a group that serves another purpose by now isn't deleted"() {
    const group = groupsOf(service.world).all.find(({ name }) => name === "Summer league");
    return {
      section: "groups",
      // As with the notice, the name stays and just the description differs from what the admin
      // saw.
      colleague: () =>
        colleague("PUT", `/api/auth/admin/groups/${group?.id}`, { description: "Judges" }),
      presses: ["Delete Summer league", "Confirm"],
      shows: changed,
    };
  },
  "an account keeps the address that it has got"() {
    const { id } = account("dax");
    return {
      section: "users",
      // The added "x" makes the field differ from the stored address, so there is something to
      // save when the colleague stores another one.
      async first() {
        await type("Search by username, email or game ID…", "dax");
        await press(/^dax/);
        await userEvent.type(await screen.findByLabelText("Email"), "x");
      },
      colleague: () =>
        colleague("PUT", `/api/auth/admin/users/${id}/email`, { email: "dax@new.example" }),
      presses: ["Save email"],
      shows: changed,
    };
  },
  "a member keeps the plan that they have got"() {
    return {
      section: "training-plans",
      async first() {
        await type("Search by username…", "kwon_ji");
        await press(/^Choose @kwon_ji/);
      },
      // Comes after the member was chosen, so the admin decides on the plan that was shown at that
      // time.
      colleague: () =>
        colleague("POST", "/api/training-plans/coach/assign", {
          user_id: account("kwon_ji").id,
          preset_key: "base",
        }),
      presses: ["Assign plan"],
      shows: changed,
    };
  },
};

test.each(Object.entries(cases))("%s, if a colleague was quicker", async (_, prepare) => {
  // Prepared inside the test and before the app opens, so the section already loads the world as
  // the case has arranged it.
  const { section, first, presses, shows = dealtWith, ...other } = await prepare();
  await openApp(`/control-panel?section=${section}`, "admin");
  await first?.();
  // The colleague must not act before the section has loaded. Otherwise the app would read the new
  // state at once and nothing would be out of date.
  await screen.findAllByRole("button", { name: presses[0] });
  await other.colleague();
  const writes = () => sent(/^(POST|PUT|PATCH|DELETE)/);
  // Counted after the preparation and the colleague's request, so that a difference can come from
  // the presses alone.
  const before = writes();
  for (const name of presses) await pressLast(name);
  expect(await screen.findByText(shows)).toBeOnTheScreen();
  // The message would not be enough: it could also follow a request that was sent and then
  // refused.
  expect(writes()).toEqual(before);
});
