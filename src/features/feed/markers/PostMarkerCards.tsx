import type { ReactNode } from "react";
import type { FeedItem } from "@/api/records/social";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Column } from "@/ui/Row";
import type { PostBody } from "../post/postBody";
import { LiveSessionCard } from "./LiveSessionCard";
import { PostLiveRecap } from "./PostLiveRecap";
import type { Poster } from "./plays";
import { SessionPlanCard } from "./SessionPlanCard";
import { SessionShareCard } from "./SessionShareCard";
import { SessionSummaryCard } from "./SessionSummaryCard";
import { WcPersonalCard } from "./WcPersonalCard";
import { WcSummaryCard } from "./WcSummaryCard";

type PostMarkerCardsProps = {
  body: PostBody;
  post: Pick<FeedItem, "id"> & Poster;
  /** The feed offers what happened in a session, a post's own page shows it at once, a plain list leaves it out. */
  place?: "feed" | "page" | "list";
};

/** All cards that a post carries. Draws nothing for a post without any. */
export function PostMarkerCards(props: PostMarkerCardsProps) {
  const { body, post, place = "feed" } = props;
  const { live, wcSummary, wcPersonal, share, summary, plan } = body;
  // Apart from the post, which each pump replaces.
  const { user_id, username, avatar } = post;
  const cards: Record<string, ReactNode> = {
    live: live && <LiveSessionCard summary={live} />,
    liveRecap: live && place !== "list" && (
      <PostLiveRecap summary={live} collapsible={place === "feed"} />
    ),
    wcSummary: wcSummary && <WcSummaryCard summary={wcSummary} />,
    wcPersonal: wcPersonal && <WcPersonalCard summary={wcPersonal} />,
    share: share && <SessionShareCard share={share} poster={{ user_id, username, avatar }} />,
    summary: summary && <SessionSummaryCard summary={summary} />,
    summaryRecap: summary && place === "feed" && <PostLiveRecap summary={summary} collapsible />,
    plan: plan && <SessionPlanCard plan={plan} />,
  };
  const drawn = Object.entries(cards).filter(([, card]) => card);
  if (!drawn.length) return null;
  return (
    // Lists use their rows again for other posts, which must not find a card open that was never opened there.
    <Column key={post.id} gap="s">
      {drawn.map(([name, card]) => (
        <QuietBoundary key={name}>{card}</QuietBoundary>
      ))}
    </Column>
  );
}
