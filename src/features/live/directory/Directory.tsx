/*
 * Lays out the page of live sessions from one array, which `summarize` splits into running and
 * ended entries on each render. Running ones bring a card of totals and their own section, and an
 * empty state takes that place when there are none. The ended section is decided separately, so it
 * can follow either. Both sections go through `Sessions`, which puts each card in a boundary of
 * its own.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import type { LiveDirectoryEntry } from "@/api/records/live";
import { t } from "@/i18n/texts";
import { Card } from "@/ui/Card";
import { inks } from "@/ui/colors";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Column, Row } from "@/ui/Row";
import { Section } from "@/ui/Section";
import { Stat } from "@/ui/Stat";
import { radius } from "@/ui/scale";
import { EmptyState } from "@/ui/states";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { onAir, summarize } from "./onAir";
import { SessionCard } from "./SessionCard";

export function Directory({ entries }: { entries: readonly LiveDirectoryEntry[] }) {
  // `viewers` and `followed` cover running sessions only: a followed one with 3 viewers and an
  // ended one with 9 give 3 and 1.
  const { live, ended, viewers, followed } = summarize(entries);
  return (
    <>
      <Txt kind="small" color="textMuted">
        Watch friends play in real time. Tap a session to see live scores, the song they’re
        crushing, and chat.
      </Txt>
      {live.length > 0 ? (
        <>
          <Card>
            <Row>
              <Stat label={t("live.liveNow")} value={live.length} color={onAir} />
              <Divider />
              <Stat label={t("live.viewers")} value={viewers} />
              {followed > 0 && (
                <>
                  <Divider />
                  <Stat label={t("common.following")} value={followed} color="accent" />
                </>
              )}
            </Row>
          </Card>
          <Sessions title={t("live.liveNow")} mark={<View style={styles.dot} />} entries={live} />
        </>
      ) : (
        <EmptyState
          icon="tv.fill"
          title={t("live.noSessions")}
          body="When someone starts streaming their arcade plays, their session will show up here."
        />
      )}
      {ended.length > 0 && <Sessions title={t("live.recentlyEnded")} entries={ended} />}
    </>
  );
}

/**
 * The colour depends on the theme, so it can't stand in the static sheet.
 */
function Divider() {
  const { theme } = useTheme();
  return <View style={[styles.divider, { backgroundColor: theme.border }]} />;
}

type SessionsProps = {
  title: string;
  mark?: ReactNode;
  entries: readonly LiveDirectoryEntry[];
};

/**
 * `heading` is whatever `SessionsProps` holds besides the entries, so a field added there reaches
 * `Section` by itself. An entry without a session id is keyed by its place.
 */
const Sessions = ({ entries, ...heading }: SessionsProps) => (
  <Section {...heading} count={entries.length}>
    <Column gap="l">
      {entries.map((entry, place) => (
        <QuietBoundary key={entry.session?.id ?? place}>
          <SessionCard entry={entry} />
        </QuietBoundary>
      ))}
    </Column>
  </Section>
);

/**
 * `alignSelf: "stretch"` gives the divider the height of its row, as it has none of its own.
 */
const styles = StyleSheet.create({
  divider: { alignSelf: "stretch", width: StyleSheet.hairlineWidth },
  dot: {
    alignSelf: "center",
    width: 7,
    height: 7,
    borderRadius: radius.full,
    backgroundColor: inks[onAir],
  },
});
