/*
 * Ranks the recent posts by one metric and shows them twice: as bars for the leading ones and as
 * rows that open a post. The metrics on offer come from the posts themselves, and one name drives
 * the select, the bars and the figure in the rows, so they can't disagree. The choice and the post
 * opened last belong to the parent.
 */
import { AdminSubsection } from "@/kit/admin/AdminSubsection";
import { Outcome } from "@/ui/Outcome";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Column } from "@/ui/Row";
import { Select } from "@/ui/Select";
import { shortMediaCaption } from "../rules";
import { InstagramContentInsightRow } from "./InstagramContentInsightRow";
import { InstagramRankingBars } from "./InstagramRankingBars";
import { instagramInsightLabel } from "./labels";
import type { PostInsight } from "./queries";
import { rankingOptions, rankPosts } from "./rules";

type ContentPerformanceProps = {
  posts: readonly PostInsight[];
  /** The name of the metric that ranks them, if any of them has it. */
  chosen: string;
  onChoose: (name: string) => void;
  /** The post that was open before. */
  last: string | undefined;
  onOpen: (id: string) => void;
};

/** The latest posts, the best first. */
export function ContentPerformance(props: ContentPerformanceProps) {
  const { posts, chosen, onChoose, last, onOpen } = props;
  const options = rankingOptions(posts);
  // If no post has the chosen metric, the first one on offer takes its place: with "reach" chosen
  // and only "views" available, "views" is used. The parent's choice stays as it was. Without
  // options `chosen` itself remains, so the bars still have a name for their empty state.
  const name = (options.find(({ value }) => value === chosen) ?? options[0])?.value ?? chosen;
  const ranking = rankPosts(posts, name);
  return (
    <>
      {options.length > 0 && (
        <Select label="Rank posts by" options={options} value={name} onChange={onChoose} />
      )}
      <AdminSubsection title="Top recent content">
        <InstagramRankingBars points={ranking.bars} valueLabel={instagramInsightLabel({ name })} />
      </AdminSubsection>
      <Column>
        {ranking.posts.map((item) => {
          const { id } = item.media;
          const row = (
            <InstagramContentInsightRow
              item={item}
              rankingMetricName={name}
              onPress={() => onOpen(id)}
            />
          );
          return (
            <QuietBoundary key={id}>
              {id === last ? (
                // Whoever comes back from a post goes on where they were.
                <Outcome spoken={shortMediaCaption(item.media)}>{row}</Outcome>
              ) : (
                row
              )}
            </QuietBoundary>
          );
        })}
      </Column>
    </>
  );
}
