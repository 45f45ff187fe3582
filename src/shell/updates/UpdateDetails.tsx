/*
 * Shows the running and the newest build side by side, then the notes, and below them what the
 * current stage calls for. Everything is read from `updater.state` on each render, and nothing
 * here starts a step or changes one. The error box depends on `error` alone, so it can appear at
 * whatever stage the updater is in.
 */
import { ActivityIndicator, ScrollView, StyleSheet, useWindowDimensions, View } from "react-native";
import { inks, thin } from "@/ui/colors";
import { Outcome } from "@/ui/Outcome";
import { ProgressBar } from "@/ui/ProgressBar";
import { Column, Row } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import { amber } from "./amber";
import { formatBytes } from "./labels";
import type { AppVersion } from "./manifest";
import type { DownloadProgress } from "./packages";
import type { AutoUpdate } from "./useAutoUpdate";

export function UpdateDetails({ updater }: { updater: AutoUpdate }) {
  const styles = useThemedStyles(makeStyles);
  const { stage, availability, progress, error } = updater.state;
  // Undefined while there is no availability. The box for the newest build then shows a dash, and
  // the notes are left out.
  const latest = availability?.latest;
  // Long notes scroll by themselves, so that the rest stays visible.
  const notesHeight = useWindowDimensions().height * 0.3;
  return (
    <ScrollView style={styles.scroll} contentContainerStyle={styles.details}>
      <Row gap="m" align="stretch">
        <Version title="YOU HAVE" of={updater.currentVersion} />
        <Version title="LATEST" of={latest} marked />
      </Row>
      {!!latest?.notes && (
        <View style={styles.box}>
          <Txt kind="eyebrow" color="textDim">
            WHAT’S NEW
          </Txt>
          <ScrollView nestedScrollEnabled style={{ maxHeight: notesHeight }}>
            <Txt color="#fff">{latest.notes}</Txt>
          </ScrollView>
        </View>
      )}
      {stage === "downloading" && <Progress progress={progress} size={latest?.size} />}
      {stage === "installing" && (
        <Row style={[styles.box, styles.installer]}>
          <ActivityIndicator color={amber.strong} />
          <Column gap="xs" fill>
            <Txt kind="label" color="#fff">
              Opening Android installer…
            </Txt>
            <Txt kind="small" color="textMuted">
              You may be asked to allow Tavoro to install apps — that prompt comes from Android.
            </Txt>
          </Column>
        </Row>
      )}
      {!!error && (
        <Outcome isError spoken={error} style={[styles.box, styles.error]}>
          <Txt kind="small" color="#fca5a5">
            {error}
          </Txt>
        </Outcome>
      )}
    </ScrollView>
  );
}

/**
 * `marked` only takes effect together with a version, so an empty box is never highlighted.
 */
function Version({ title, of, marked }: { title: string; of?: AppVersion; marked?: boolean }) {
  const styles = useThemedStyles(makeStyles);
  return (
    <View style={[styles.box, styles.version, marked && of && styles.marked]}>
      <Txt kind="eyebrow" color="textDim">
        {title}
      </Txt>
      <Txt kind="heading" color="#fff">
        {of ? `v${of.version}` : "—"}
      </Txt>
      {of && (
        <Txt kind="small" color="textMuted">
          build {of.versionCode}
        </Txt>
      )}
    </View>
  );
}

/**
 * `progress` is null until the first report, which reads "Starting…". A total of 0 means unknown,
 * so `||` turns to the manifest's size. If that is missing too, 1536 bytes read "2 KB / —".
 */
function Progress({ progress, size }: { progress: DownloadProgress | null; size?: number }) {
  // Without a known total there is no fraction, and the bar stays at 0 while the bytes below it
  // still count up. With 10 of 40 bytes written it stands at 25.
  const percent = Math.round((progress?.fraction ?? 0) * 100);
  return (
    <Column gap="s">
      <ProgressBar value={percent} max={100} height={6} color={amber.strong} label="Download" />
      <Txt kind="small" color="textMuted" tabular>
        {progress
          ? `${formatBytes(progress.bytesWritten)} / ${formatBytes(progress.totalBytes || size)}`
          : "Starting…"}
      </Txt>
    </Column>
  );
}

/**
 * The outer scroll view doesn't grow but may shrink. It is as tall as its content while there is
 * room, and in a full panel it gives way and scrolls, so that the buttons under it stay in view.
 */
const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    scroll: { flexGrow: 0, flexShrink: 1 },
    details: { gap: space.m },
    box: {
      gap: space.xs,
      padding: space.m,
      borderWidth: 1,
      borderColor: theme.border,
      borderRadius: radius.m,
    },
    version: { flex: 1 },
    installer: { gap: space.m },
    marked: { borderColor: amber.outline, backgroundColor: thin(inks.amber, 0.1) },
    error: { borderColor: "rgba(239,68,68,0.55)", backgroundColor: "rgba(239,68,68,0.12)" },
  });
