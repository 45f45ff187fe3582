/*
 * Shows a single post with its figures in groups, the mix of its engagement and a note on what the
 * values cover. The post's head is drawn from whatever is known first, the list's record or the
 * post's own answer, and stands outside the `QueryView`, so it stays while the figures load or
 * fail. The figures come from one query, are sorted into groups by `groupMetrics` and end up in
 * one card for each group.
 */
import type { InstagramMedia } from "@/api/records/instagram";
import { AdminEmpty } from "@/kit/admin/AdminEmpty";
import { AdminSubsection } from "@/kit/admin/AdminSubsection";
import { formatAdminDate } from "@/kit/admin/formatAdminDate";
import { openWebLink } from "@/shell/openWebLink";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { IconSymbol } from "@/ui/IconSymbol";
import { rowWords } from "@/ui/ItemRow";
import { Outcome } from "@/ui/Outcome";
import { QueryView } from "@/ui/QueryView";
import { Column, Row } from "@/ui/Row";
import { StatGrid } from "@/ui/StatGrid";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { usePageQuery } from "@/ui/usePageQuery";
import { mediaTitle } from "../../media/rules";
import { PostPicture } from "../PostPicture";
import { mediaFormat, metricValue } from "../rules";
import { InsightMetricReadout } from "./InsightMetricReadout";
import { InstagramRankingBars } from "./InstagramRankingBars";
import { instagramInsightLabel, instagramInsightPeriodLabel } from "./labels";
import { mediaInsightQuery } from "./queries";
import { engagementMix, groupMetrics } from "./rules";

type InstagramMediaInsightDetailProps = {
  /**
   * The query depends on this alone. `listed` is just a stand-by and may be undefined, for
   * instance if the list has no such post any more.
   */
  id: string;
  /** The post as the list has it, until its own answer is there. */
  listed: InstagramMedia | undefined;
  /**
   * The parent decides what to show next; this view keeps no state that would have to be put back.
   */
  onBack: () => void;
};

/** All figures of one post. */
export function InstagramMediaInsightDetail(props: InstagramMediaInsightDetailProps) {
  const { id, listed, onBack } = props;
  const query = usePageQuery(mediaInsightQuery(id));
  // The post's own answer wins as soon as it has a record. Until then, after an error, or if the
  // answer comes without the post, the record from the list stays on the screen.
  const media = query.data?.media ?? listed;
  return (
    <>
      {/* The row that was pressed may be far below. */}
      <Outcome spoken="Post insights" style={{ gap: space.m }}>
        <Row>
          <Button small variant="quiet" icon="chevron.left" label="All content" onPress={onBack} />
        </Row>
        {media && <Hero media={media} />}
      </Outcome>
      <QueryView query={query} errorText="Could not load this post’s insights.">
        {({ metrics }) => {
          // Figures without the post say nothing.
          if (!media) return null;
          // Taken from all metrics and not from a group, but drawn only inside the first card. If
          // it is empty, the subsection is left out, so the bars' own empty state isn't seen here.
          // With no metrics at all there are no cards either, and the `AdminEmpty` below speaks
          // instead.
          const mix = engagementMix(metrics);
          return (
            <>
              {groupMetrics(metrics).map(({ title, description, metrics: shown }, at) => (
                <Card key={title} title={title} description={description}>
                  <StatGrid>
                    {shown.map((metric) => (
                      <InsightMetricReadout
                        key={metric.name}
                        label={instagramInsightLabel(metric)}
                        value={metricValue(metric)}
                        meta={instagramInsightPeriodLabel(metric)}
                      />
                    ))}
                  </StatGrid>
                  {/* Its metrics are all of the first group. */}
                  {at === 0 && mix.length > 0 && (
                    <AdminSubsection title="Engagement mix">
                      <InstagramRankingBars points={mix} valueLabel="Engagement actions" />
                    </AdminSubsection>
                  )}
                </Card>
              ))}
              {!metrics.length && (
                <AdminEmpty>
                  Instagram did not return insight metrics for this post format.
                </AdminEmpty>
              )}
              <Card small>
                <Row gap="s" align="flex-start">
                  <IconSymbol name="info.circle" size={18} color="skill" />
                  <Txt kind="small" color="textMuted" style={{ flex: 1 }}>
                    Post values are lifetime organic totals and exclude ads. Meta does not provide
                    daily history for an individual post, so Tavoro only charts account trends until
                    it has collected its own post snapshots over time.
                  </Txt>
                </Row>
              </Card>
            </>
          );
        }}
      </QueryView>
    </>
  );
}

/**
 * The words move below the picture when 128 for the picture, the gap and the 190 they ask for
 * don't fit side by side. `!!` matters for the link: an empty `permalink` would otherwise be
 * rendered as a bare string, which React Native doesn't allow outside a text.
 */
const Hero = ({ media }: { media: InstagramMedia }) => (
  <Card>
    <Row wrap gap="m" align="flex-start">
      <PostPicture media={media} size={128} />
      <Column gap="s" align="flex-start" style={{ ...rowWords, flexBasis: 190 }}>
        <Txt kind="small" weight="700" color="accent">
          {`${mediaFormat(media).toUpperCase()} · ${formatAdminDate(media.timestamp)}`}
        </Txt>
        <Txt kind="heading" numberOfLines={4}>
          {mediaTitle(media)}
        </Txt>
        {!!media.permalink && (
          <Button
            small
            variant="secondary"
            icon="link"
            label="Open on Instagram"
            onPress={() => openWebLink(media.permalink)}
          />
        )}
      </Column>
    </Row>
  </Card>
);
