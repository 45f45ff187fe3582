/*
 * Holds the world's reports in one list, filled at creation with past ones and extended by `add`.
 * The past ones are written with usernames and ages in hours, which `reportsOf` turns into
 * accounts and times. They go in without notifying anybody, whereas `add` also notifies the
 * administrators. Both ways draw ids from the same sequence, and `all` is in order of time as long
 * as reports are added in that order.
 */
import {
  REPORT_REASONS,
  type ReportRequest,
  type ReportResolution,
  type ReportStatus,
} from "@/api/groups/moderation";
import { isAdmin } from "@/shell/access";
import type { Account } from "./accounts.ts";
import { commentsOf } from "./comments.ts";
import { feedOf } from "./feed/feed.ts";
import { createIds } from "./ids.ts";
import { kept } from "./kept.ts";
import { notify } from "./notify.ts";
import { hour } from "./time.ts";
import type { World } from "./world.ts";

export type Report = ReportRequest & {
  id: number;
  status: ReportStatus;
  at: number;
  reporter: Account;
  resolution?: ReportResolution & { by: Account };
};

export const reasonLabel = ({ reason }: ReportRequest) =>
  REPORT_REASONS.find(({ key }) => key === reason)?.label;

/**
 * A report in short form: `hoursAgo` counts back from the world's start, and both `by` fields are
 * usernames. Without `closed` the report is still open.
 */
type Past = Partial<ReportRequest> & {
  hoursAgo: number;
  by: string;
  closed?: ReportResolution & { by: string };
};

/** A target that has been deleted since. */
const gone = { target_type: "post_comment", target_id: 99, target_user_id: null };

function pastReports(world: World): Past[] {
  const said = (excerpt: string): Pick<ReportRequest, "context"> => ({
    context: { excerpt, source: "comments", platform: "android" },
  });
  // Reports on the first feed item of that type, in the order of `recent()`, that is older than
  // the report itself: for 60 hours, it was there more than 60 hours before the start. Without
  // such an item the target id stays undefined and the excerpt empty.
  const newest = (type: string, hoursAgo: number) => {
    const others = feedOf(world)
      .recent()
      .filter(({ at, owner }) => at < world.start - hoursAgo * hour && owner?.username !== "mina");
    const item = others.find((each) => each.type === type);
    const { id, owner, about = "" } = item ?? {};
    const target = { target_type: type, target_id: id, target_user_id: owner?.id ?? null };
    return { ...target, ...said(about), hoursAgo };
  };
  const person = (name: string) => {
    const id = world.byName(name)?.id ?? "";
    return { target_type: "user", target_id: id, target_user_id: id };
  };
  const removed = {
    status: "resolved",
    action: "content_removed",
    note: "Removed by moderator",
  } as const;
  const reviewed = {
    status: "resolved",
    action: "none",
    note: "Reviewed — no action needed",
  } as const;
  // Oldest first, from 320 down to 8 hours, because the list is pushed in this order. Within an
  // entry later properties win, so a `target_user_id` after `...gone` replaces its null.
  return [
    {
      ...gone,
      ...said("500 followers for £5, link in my profile!!"),
      hoursAgo: 320,
      by: "santi",
      reason: "spam",
      closed: { ...removed, by: "admin" },
    },
    {
      ...person("grumble"),
      hoursAgo: 210,
      by: "otterly",
      reason: "harassment",
      details: "Third time this month.",
      closed: { ...reviewed, by: "frontdesk" },
    },
    {
      ...gone,
      ...said("Selling two passes for Saturday, cash only, write to me."),
      hoursAgo: 100,
      by: "mina",
      reason: "spam",
      closed: { ...removed, by: "frontdesk" },
    },
    {
      ...newest("clear", 60),
      by: "grumble",
      reason: "cheating",
      details: "Nobody clears this on a Monday.",
      closed: { ...reviewed, by: "admin" },
    },
    { ...gone, target_type: "weekly_challenge_play_comment", hoursAgo: 27, by: "", reason: "hate" },
    {
      ...gone,
      ...said("Go home, you will never pass a 20 with those shoes."),
      target_user_id: person("grumble").target_id,
      hoursAgo: 22,
      by: "juniper_w",
      reason: "harassment",
    },
    {
      ...person("pixelgran"),
      hoursAgo: 16,
      by: "theo.pads",
      reason: "impersonation",
      details:
        "I know the real one from the Thursday ladder. She knits, and she has never written in capitals in her life. Please ask her at the dojo before you do anything.",
    },
    {
      ...newest("post", 11),
      by: "yuna.k",
      reason: "privacy",
      details: "I’m in this, and nobody has asked me.",
    },
    {
      ...newest("upscore", 8),
      by: "brickfoot",
      reason: "cheating",
      details: "The screen in the photo shows another name.",
    },
  ];
}

/** Reports, latest last. The two latest from before the start are about rude comments. */
export const reportsOf = kept((world) => {
  const all: Report[] = [];
  const nextId = createIds("report");

  // The request is spread first, so that it can't override the id, status, time or reporter set
  // here. `at` is also passed to the notifications, which gives seeded reports and their
  // notifications the same past time.
  function add(reporter: Account, request: ReportRequest, at = Date.now()) {
    all.push({ ...request, id: nextId(), status: "open", at, reporter });
    for (const administrator of world.accounts.filter(isAdmin)) {
      notify(world, administrator, {
        from: reporter,
        title: `New report: ${reasonLabel(request)}`,
        message: request.details || request.context?.excerpt,
        link: "/control-panel?section=reports",
        at,
      });
    }
  }

  // Takes out the fields that exist only in the short form; what remains in `request` is the
  // report's own data.
  for (const { hoursAgo, by, closed, ...request } of pastReports(world)) {
    const resolver = closed && world.byName(closed.by);
    all.push({
      ...(request as ReportRequest),
      id: nextId(),
      at: world.start - hoursAgo * hour,
      status: closed?.status ?? "open",
      // Some who have reported something have left since.
      reporter: world.byName(by) ?? ({ id: "4711", username: "" } as Account),
      resolution: resolver && { ...closed, by: resolver },
    });
  }

  // Comments by one author on posts that have an owner. The filter on `owner` is what permits the
  // cast of `topic.owner` below, where the post's owner becomes the reporter.
  const rude = feedOf(world)
    .recent()
    .filter(({ type, owner }) => type === "post" && owner)
    .flatMap((post) => commentsOf(world).on(post))
    .filter(({ author }) => author.username === "grumble");
  for (const [index, { id, author, content, topic }] of rude.slice(0, 2).entries()) {
    const request: ReportRequest = {
      target_type: "post_comment",
      target_id: id,
      target_user_id: author.id,
      reason: index ? "other" : "harassment",
      details: index ? "" : "He writes this under everything.",
      context: { excerpt: content, source: "comments", platform: "android" },
    };
    // The first is 5 hours old and the second 1 hour, both later than the past reports above, so
    // the list stays in order. The second has empty details, so its notification shows the excerpt
    // instead.
    add(topic.owner as Account, request, world.start - (5 - 4 * index) * hour);
  }
  return { all, add };
});
