/*
 * Shows a card with the player's progress through the Phoenix 2 arcade charts, computed on the
 * device from the song groups handed in. Two sources meet here: phoenix2Progress derives the
 * figures from the songs, and the sync status query tells whether best scores were imported. From
 * these and the signed-in user the card chooses between figures, a placeholder and a prompt. The
 * remaining-only switch belongs to the parent, and the footer merely calls back to toggle it.
 */
import { useQuery } from "@tanstack/react-query";
import { type ReactNode, useMemo } from "react";
import { StyleSheet, useWindowDimensions, View } from "react-native";
import type { SongGroup } from "@/api/records/songs";
import { GradeChip } from "@/kit/grade/GradeChip";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { useAuth } from "@/shell/session";
import { Card } from "@/ui/Card";
import { IconSymbol } from "@/ui/IconSymbol";
import { Press } from "@/ui/Press";
import { ProgressBar } from "@/ui/ProgressBar";
import { Column, Row } from "@/ui/Row";
import { font, space, touchSize } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme, useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import type { ModeFilter } from "./library";
import { formatSyncAge, type ProgressFigures, phoenix2Progress } from "./phoenix2Progress";
import { syncStatusQuery } from "./queries";

/**
 * These texts serve twice: as the card's description and, with "completion" added, as the spoken
 * label of the main bar, such as "Singles arcade charts completion".
 */
const scopes: Record<ModeFilter, string> = {
  "": "Arcade charts",
  Single: "Singles arcade charts",
  Double: "Doubles arcade charts",
  CoOp: "Co-op arcade charts",
};

/**
 * Gives the noun alone, so callers put the number in front. Zero takes the plural: "0 charts", "1
 * chart", "2 charts".
 */
const charts = (count: number) => (count === 1 ? "chart" : "charts");
const toAccount = () => openPath(links.account());

/**
 * The songs should keep their array identity between renders, because the figures are memoized on
 * it. The parent owns remainingOnly and changes it in onToggleRemaining.
 */
type SummaryProps = {
  songs: readonly SongGroup[];
  focusMode: ModeFilter;
  remainingOnly: boolean;
  onToggleRemaining: () => void;
};

/** How far the player has come through the arcade's Phoenix 2 charts, from what the library already tells. */
export function Phoenix2ProgressSummary(props: SummaryProps) {
  const { songs, focusMode } = props;
  const { user } = useAuth();
  const status = useQuery(syncStatusQuery(user?.id));
  // Walking through the songs is repeated only when the list or the mode changes, not when the
  // sync status moves from pending to success.
  const progress = useMemo(() => phoenix2Progress(songs, focusMode), [songs, focusMode]);
  const { focused, hasScores } = progress;
  // The flag counts as set when it is true or the number 1. While the status is loading, or when
  // the field is null or absent, the fallback false makes this false.
  const imported = [true, 1].includes(status.data?.best_scores_imported ?? false);
  // Scores found in the library are enough to show figures, even if the sync status is unknown or
  // failed. Without a user there is no data, whatever the other two say.
  const hasData = !!user && (imported || hasScores);
  // The check for a total above zero keeps an empty selection, with 0 of 0 passed, from being
  // announced as complete.
  const complete = focused.total > 0 && focused.passed === focused.total;

  return (
    <Card
      eyebrow="PHOENIX 2 PROGRESS"
      description={scopes[focusMode]}
      right={
        hasData && (
          <Txt kind="title" tabular color={complete ? "success" : "accent"}>
            {`${focused.percent}%`}
          </Txt>
        )
      }
    >
      {body()}
    </Card>
  );

  // The order of these cases matters. A missing user comes first, then existing data, so that a
  // slow or failed status check never replaces figures that can already be shown. Only a player
  // without any known scores gets to the placeholder, the retry prompt or the invitation to sync.
  function body() {
    if (!user) {
      return (
        <Prompt
          text={`Sign in to track clears, grades and mode coverage across ${focused.total} charts.`}
          action="Sign in"
          label="Sign in to track Phoenix 2 progress"
          onPress={toAccount}
        />
      );
    }
    if (hasData) {
      return (
        <Progress
          {...props}
          progress={progress}
          complete={complete}
          status={status}
          imported={imported}
        />
      );
    }
    // Waiting here avoids asking the player to sync before it is known whether that has been done
    // already.
    if (status.isPending) return <Placeholder />;
    if (status.isError) {
      return (
        <Prompt
          text="Score sync status could not be checked. Your song catalog is still available."
          action="Retry"
          label="Retry Phoenix 2 score sync status"
          onPress={() => void status.refetch()}
        />
      );
    }
    // The status has loaded by now and reports no import, and the library holds no scores either,
    // so syncing is the useful next step.
    return (
      <Prompt
        text={`Sync PIUGame scores to turn this ${focused.total}-chart catalog into live progress.`}
        action="Sync scores"
        label="Open account to sync PIUGame scores"
        onPress={toAccount}
      />
    );
  }
}

/**
 * The status type names just the query fields that are read below, so the result of useQuery fits
 * without its full generic type being repeated.
 */
type ProgressProps = SummaryProps & {
  progress: ReturnType<typeof phoenix2Progress>;
  complete: boolean;
  imported: boolean;
  status: {
    isPending: boolean;
    isError: boolean;
    isSuccess: boolean;
    data?: { last_best_scores_sync?: string | null };
    refetch: () => Promise<unknown>;
  };
};

/**
 * Lays out the figures from top to bottom: the passed count, the bar for the chosen scope, three
 * key figures, one small bar per mode, and the footer. It is rendered only when hasData holds, so
 * a user is present. With co-op in focus the third figure is the number of attempted charts
 * instead of the highest clear.
 */
function Progress(props: ProgressProps) {
  const { progress, complete, focusMode } = props;
  const { focused, modes, highest } = progress;
  const { theme } = useTheme();
  return (
    <>
      <Row justify="space-between" gap="s">
        <Txt kind="small" color="textMuted">
          <Strong>{focused.passed}</Strong> of <Strong>{focused.total}</Strong>{" "}
          {`${charts(focused.total)} passed`}
        </Txt>
        {complete && (
          <Txt kind="eyebrow" color="success">
            SET COMPLETE
          </Txt>
        )}
      </Row>
      <PassedBar
        figures={focused}
        color={complete ? theme.success : theme.accent}
        label={`${scopes[focusMode]} completion`}
      />
      <Row align="stretch" gap="s">
        <Figure caption="AVG CLEAR" first>
          <AverageClear {...focused} />
        </Figure>
        <Figure caption="REMAINING">{focused.remaining}</Figure>
        {focusMode === "CoOp" ? (
          <Figure caption="ATTEMPTED">{focused.attempted}</Figure>
        ) : (
          <Figure caption="HIGHEST CLEAR">{highest}</Figure>
        )}
      </Row>
      <Row align="flex-start" gap="m">
        {modes.map((mode) => (
          <Column key={mode.key} fill gap="xs">
            <Row gap="xs">
              <View style={[dot, { backgroundColor: mode.color }]} />
              <Txt kind="caption" weight="700" color="textMuted" numberOfLines={1}>
                {mode.short}
              </Txt>
              <Txt kind="caption" color="textDim" tabular>
                {`${mode.passed}/${mode.total}`}
              </Txt>
            </Row>
            <PassedBar
              figures={mode}
              color={mode.color}
              label={`${mode.label} Phoenix 2 completion`}
            />
          </Column>
        ))}
      </Row>
      <Footer {...props} />
    </>
  );
}

const Strong = ({ children }: { children: ReactNode }) => (
  <Txt kind="label" weight="800">
    {children}
  </Txt>
);

/**
 * The bar is filled from passed and total, while valueText says the same in words for assistive
 * technology, for example "3 of 12 charts passed" or "1 of 1 chart passed".
 */
function PassedBar(props: { figures: ProgressFigures; color: string; label: string }) {
  const { passed, total } = props.figures;
  return (
    <ProgressBar
      value={passed}
      max={total}
      height={6}
      color={props.color}
      label={props.label}
      valueText={`${passed} of ${total} ${charts(total)} passed`}
    />
  );
}

type FigureProps = { caption: string; first?: boolean; children: ReactNode };

/**
 * Plain strings and numbers are wrapped in heading text that shrinks to fit. An element such as
 * AverageClear has type "object" and is placed as it is, since it brings its own text styles. The
 * number 0 is wrapped like any other number and stays visible. Every figure but the first gets a
 * dividing line on its left.
 */
function Figure({ caption, first, children }: FigureProps) {
  const styles = useThemedStyles(makeStyles);
  return (
    <View style={[styles.figure, !first && styles.divided]}>
      <Txt kind="eyebrow" color="textDim" numberOfLines={1} style={styles.caption}>
        {caption}
      </Txt>
      {typeof children === "object" ? (
        children
      ) : (
        <Txt kind="heading" tabular numberOfLines={1} adjustsFontSizeToFit>
          {children}
        </Txt>
      )}
    </View>
  );
}

/**
 * Shows the average grade beside its score, or a dash if there is no average. The test is for null
 * and not for a falsy value, so an average of 0 would still be shown as a number.
 */
function AverageClear({ averageScore, averageGrade }: ProgressFigures) {
  const narrow = useWindowDimensions().width < 350;
  if (averageScore === null) return <Txt kind="heading">—</Txt>;
  // On windows narrower than 350 the grade and the score are stacked. Side by side, the chip keeps
  // its size and the number gives way, down to 0.72 of its font size.
  const Line = narrow ? Column : Row;
  return (
    <Line gap="xs" align={narrow ? "flex-start" : "baseline"}>
      <GradeChip grade={averageGrade} score={averageScore} style={{ flexShrink: 0 }} />
      <Txt
        kind="heading"
        tabular
        numberOfLines={1}
        adjustsFontSizeToFit
        minimumFontScale={0.72}
        style={{ flexShrink: 1, fontSize: font.label.fontSize }}
      >
        {averageScore.toLocaleString()}
      </Txt>
    </Line>
  );
}

/**
 * Puts one line about the state of the scores next to at most one action. Text and action are
 * chosen separately but follow the same priorities: trouble with the status first, then missing
 * imports, then the remaining-only switch.
 */
function Footer({ progress, status, imported, remainingOnly, onToggleRemaining }: ProgressProps) {
  const { notCounted, focused } = progress;
  // Reaching this with no import means the figures rest on scores the library already had, so they
  // may not cover everything. A status that is still pending or has failed is not called partial.
  const partial = status.isSuccess && !imported;
  const state = () => {
    // If no status was ever loaded, TanStack Query goes back to pending on a refetch, so pressing
    // Retry makes this text appear again.
    if (status.isPending) return "Checking score sync status";
    if (status.isError) return "Score sync status unavailable";
    if (partial) return "Partial score data. Sync PIUGame for complete coverage.";
    return formatSyncAge(status.data?.last_best_scores_sync);
  };
  // With a count of 1 this reads " · 1 Steam Link-only chart not counted". A count of 0 adds
  // nothing.
  const note = notCounted
    ? ` · ${notCounted} Steam Link-only chart${notCounted === 1 ? "" : "s"} not counted`
    : "";
  const action = () => {
    if (status.isError) {
      return (
        <Action
          text="Retry"
          label="Retry Phoenix 2 score sync status"
          onPress={() => void status.refetch()}
        />
      );
    }
    if (partial) {
      return (
        <Action
          text="Sync scores"
          label="Sync PIUGame scores for complete Phoenix 2 coverage"
          onPress={toAccount}
        />
      );
    }
    // This comes before the look at the remaining count, so the way back to all charts is offered
    // even when nothing is left to pass.
    if (remainingOnly) {
      return (
        <Action text="Show all" label="Show all Phoenix 2 charts" onPress={onToggleRemaining} />
      );
    }
    // With nothing remaining the expression is false, which React renders as nothing.
    const { remaining } = focused;
    return (
      remaining > 0 && (
        <Action
          text="Show remaining"
          label={`Show ${remaining} Phoenix 2 arcade ${charts(remaining)} not yet passed`}
          onPress={onToggleRemaining}
        />
      )
    );
  };
  return (
    <Row gap="s" justify="space-between">
      <Txt kind="caption" color="textDim" style={{ flex: 1 }}>
        {state() + note}
      </Txt>
      {action()}
    </Row>
  );
}

type ActionProps = { text: string; label: string; onPress: () => void; onward?: boolean };

/**
 * The visible text is short, so label carries the full meaning for assistive technology. The
 * minimum height keeps the small text easy to hit, and onward adds a chevron for actions that lead
 * to another page.
 */
function Action({ text, label, onPress, onward }: ActionProps) {
  const { theme } = useTheme();
  return (
    <Press
      label={label}
      dim={0.68}
      onPress={onPress}
      style={{ minHeight: touchSize, flexDirection: "row", alignItems: "center" }}
    >
      <Txt kind="small" weight="700" color="accent">
        {text}
      </Txt>
      {onward && <IconSymbol name="chevron.right" size={18} color={theme.accent} />}
    </Press>
  );
}

type PromptProps = { text: string; action: string; label: string; onPress: () => void };

/**
 * The chevron depends on the wording: any action but "Retry" gets one. Whoever renames that action
 * has to change this comparison too.
 */
function Prompt({ text, action, label, onPress }: PromptProps) {
  return (
    <Column gap="xs">
      <Txt kind="small" color="textMuted">
        {text}
      </Txt>
      <Action text={action} label={label} onPress={onPress} onward={action !== "Retry"} />
    </Column>
  );
}

/**
 * Three grey bars stand in for the figures while the status loads, announced by a single label.
 * Later styles win, so the second bar is 6 high instead of 10.
 */
function Placeholder() {
  const { theme } = useTheme();
  const bar = { height: 10, borderRadius: 5, backgroundColor: theme.surfaceMuted };
  return (
    <View aria-busy aria-label="Checking PIUGame score sync" style={{ gap: space.m }}>
      <View style={[bar, { width: "64%" }]} />
      <View style={[bar, { height: 6 }]} />
      <View style={[bar, { width: "38%" }]} />
    </View>
  );
}

const dot = { width: 8, height: 8, borderRadius: 4 };

const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    // Each takes what its words need, and then its part of the rest.
    figure: { flexGrow: 1, flexShrink: 1, minWidth: 0, gap: space.xxs },
    divided: {
      paddingLeft: space.s,
      borderLeftWidth: StyleSheet.hairlineWidth,
      borderLeftColor: theme.borderStrong,
    },
    caption: { fontSize: 9, letterSpacing: 0.6 },
  });
