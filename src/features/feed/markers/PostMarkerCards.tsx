import type { ReactNode } from "react";
import type { FeedItem } from "@/api/records/social";
import type { PostBody } from "@/kit/posts/postBody";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Column } from "@/ui/Row";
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
  /** A session's recap is collapsed in the feed, open on the post's own page, and left out of lists. */
  place?: "feed" | "page" | "list";
};

/** All cards that a post carries. */
export function PostMarkerCards(props: PostMarkerCardsProps) {
  const { body, post, place = "feed" } = props;
  const { live, wcSummary, wcPersonal, share, summary, plan } = body;
  // Taken out of the post, since every pump replaces that object.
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
    // Lists reuse their rows for other posts, whose cards must not inherit an expanded state.
    <Column key={post.id} gap="s">
      {drawn.map(([name, card]) => (
        <QuietBoundary key={name}>{card}</QuietBoundary>
      ))}
    </Column>
  );
}
