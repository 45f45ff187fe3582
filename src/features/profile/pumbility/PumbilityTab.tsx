/*
 * Shows a player's rating, the scores behind it and a list of improvements. The page holds the
 * chosen split; `SplitPicker` hands a new one to `choose`, and it comes back through `choices` to
 * pick what is drawn. The breakdown and the improvements have separate query views, so one can
 * load or fail without hiding the other.
 */
import type { PumbilityBreakdown, PumbilityTitle } from "@/api/records/pumbility";
import { ImprovementsList } from "@/kit/boards/improvements/ImprovementsList";
import { fmtNum } from "@/lib/figures";
import { Card } from "@/ui/Card";
import { Pill } from "@/ui/Pill";
import { QueryView } from "@/ui/QueryView";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Column, Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { usePageQuery } from "@/ui/usePageQuery";
import { EmptyCard } from "../EmptyCard";
import { resolveDisplayedPumbility } from "../formats";
import type { ProfilePage, Split } from "../profilePage";
import { songAnalyticsQuery } from "../queries";
import { ScoreList } from "../scores/ScoreList";
import { differentialsQuery, pumbilityQuery } from "./queries";
import { SplitPicker } from "./SplitPicker";

/** The player's rating, in total or for one mode, and the charts that it rests on. */
export function PumbilityTab(page: ProfilePage) {
  const { player, choices, choose } = page;
  const { split } = choices;
  // Holds the total and both modes at once, so changing the split needs no new request for it.
  const breakdown = usePageQuery(pumbilityQuery(player.id));
  // Adds two more candidates for the total in the picker. Nothing waits for it, and its failure
  // isn't shown.
  const { data: analytics } = usePageQuery(songAnalyticsQuery(player.id));
  // Takes the split, so each choice has its own improvements.
  const moves = usePageQuery(differentialsQuery(player.id, split));
  // Undefined until the breakdown has loaded. The picker stands outside the query view and is
  // drawn anyway, with the figures of the player record to fall back on.
  const { data } = breakdown;
  // `isEmpty` answers false for the improvements, so that an empty list still reaches
  // `ImprovementsList` instead of the query view's own empty state.
  return (
    <>
      <SplitPicker
        split={split}
        onSelect={(next) => choose({ split: next })}
        ratings={{
          single: resolveDisplayedPumbility(
            data?.modes?.single?.display_pumbility,
            player.pumbility_single,
          ),
          double: resolveDisplayedPumbility(
            data?.modes?.double?.display_pumbility,
            player.pumbility_double,
          ),
          total: resolveDisplayedPumbility(
            data?.display_pumbility,
            player.pumbility,
            analytics?.pumbility,
            analytics?.computed_pumbility,
          ),
        }}
      />
      <QueryView query={breakdown} errorText="Could not load the PUMBILITY.">
        {(loaded) =>
          loaded ? (
            <Breakdown {...page} data={loaded} />
          ) : (
            <EmptyCard text="No pumbility data" isOwnPlays={page.isOwn} />
          )
        }
      </QueryView>
      <QuietBoundary>
        <QueryView
          query={moves}
          errorText="Could not load the improvements."
          loading={<ImprovementsList items={[]} isLoading />}
          isEmpty={() => false}
          quietRefresh
        >
          {(items) => <ImprovementsList items={items} />}
        </QueryView>
      </QuietBoundary>
    </>
  );
}

/**
 * Put in capitals for the headings, as in "TOP 50 SINGLES". The total has different words in each
 * place, which stand where they are used.
 */
const names = { single: "Singles", double: "Doubles", total: "" };

/**
 * The part that needs a loaded breakdown: the rating card, then the scores of the chosen split.
 * The list is keyed by the split, so another choice starts a new list instead of carrying over the
 * state of the last one.
 */
function Breakdown({ player, isOwn, choices, data }: ProfilePage & { data: PumbilityBreakdown }) {
  const { split } = choices;
  // For the total, or for a mode that `modes` doesn't have, the breakdown itself is used: it has
  // the same fields.
  const shown = (split !== "total" && data.modes?.[split]) || data;
  const scores = shown.scores ?? [];
  const name = names[split];
  // A score without `rank_order` is ranked by its place, so place 0 becomes rank 1. `isOwnPlays`
  // is passed as true only if the breakdown has no scores in total either: an own page that merely
  // lacks Doubles doesn't count as empty.
  return (
    <>
      <RatingCard data={data} split={split} />
      <Txt kind="eyebrow" color="accent" role="heading">
        {`TOP 50 ${name.toUpperCase() || "SCORES"}`}
      </Txt>
      {scores.length > 0 ? (
        <ScoreList
          key={split}
          scores={scores}
          player={player}
          detailsOf={({ rank_order, mode, level, rating }, place) => ({
            rank: rank_order ?? place + 1,
            line: `${mode ?? ""} ${level ?? ""} · Rating\u00a0${fmtNum(rating)}`,
          })}
        />
      ) : (
        <EmptyCard
          text={name ? `No ${name} scores yet` : "No top scores yet"}
          isOwnPlays={isOwn && !data.scores?.length}
        />
      )}
    </>
  );
}

/**
 * The rating in large figures with what explains it. The snapshot, the rank and the cutoff are for
 * the total only; the title and the average follow the split.
 */
function RatingCard({ data, split }: { data: PumbilityBreakdown; split: Split }) {
  const isTotal = split === "total";
  // Has to make the same choice as `Breakdown`, or the rating would not belong to the scores below
  // it.
  const shown = (!isTotal && data.modes?.[split]) || data;
  // Mentioned only from 1 to 49, when the top 50 isn't full: 32 reads "From 32 charts we've
  // synced".
  const counted = shown.scores_counted ?? 0;
  const title = data.titles?.[split];
  // Both levels are shown whatever the split is. Only a null or undefined one is left out; a 0
  // would be drawn, unlike the figures that are checked with `!!`.
  const levels = [
    ["single", "S", data.singles_competitive_level],
    ["double", "D", data.doubles_competitive_level],
  ] as const;
  // The `!!` before the figures matters: with a bare `&&` a 0 would itself be rendered outside a
  // text, which React Native doesn't allow.
  return (
    <Card>
      <Row gap="m" align="flex-start" justify="space-between" wrap>
        <Column gap="xxs">
          <Txt kind="eyebrow" color="textDim">
            {`TOP 50 ${names[split].toUpperCase() || "TOTAL"}`}
          </Txt>
          <Txt kind="display" color="accent" tabular>
            {fmtNum(shown.display_pumbility ?? shown.pumbility_value)}
          </Txt>
          {isTotal && !!data.official_pumbility && (
            <Line text={`PIUGame snapshot: ${fmtNum(data.official_pumbility)}`} />
          )}
          {counted > 0 && counted < 50 && <Line text={`From ${counted} charts we've synced`} />}
        </Column>
        {isTotal && !!data.ranking && (
          <Column gap="xxs" align="flex-end" style={{ marginLeft: "auto" }}>
            <Txt kind="eyebrow" color="textDim">
              RANK
            </Txt>
            <Txt kind="title" tabular>
              {`#${fmtNum(data.ranking)}`}
            </Txt>
            {!!data.threshold && <Line text={`Top 1k cutoff ${fmtNum(data.threshold)}`} />}
          </Column>
        )}
      </Row>
      {title && <TitleLine title={title} />}
      <Row gap="s" wrap>
        {levels.map(
          ([mode, letter, level]) =>
            level != null && <Pill key={mode} color={mode}>{`${letter}${fmtNum(level)}`}</Pill>,
        )}
        {!!shown.average_rating && <Line text={`Avg rating ${fmtNum(shown.average_rating)}`} />}
      </Row>
    </Card>
  );
}

const Line = ({ text }: { text: string }) => (
  <Txt kind="small" color="textMuted" tabular>
    {text}
  </Txt>
);

/**
 * A current title whose name isn't known reads "???", and a next one without a usable name reads
 * "the next title". Without a next title the player is at the top of the ladder.
 */
const TitleLine = ({ title: { current, next } }: { title: PumbilityTitle }) => (
  <Txt kind="small" color="textMuted">
    <Txt kind="small" weight="800" color="accent">
      {current?.name_unknown ? "???" : current?.name}
    </Txt>
    {next
      ? ` · ${fmtNum(next.remaining)} to ${(!next.name_unknown && next.name) || "the next title"}`
      : " · Top of the ladder"}
  </Txt>
);
