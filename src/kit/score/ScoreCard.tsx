/*
 * Puts together the full view of one play: the face, the heart rate if there is one, the actions,
 * and the sheets for comments, sending and challenging. The given play first passes through
 * `usePlayWithHeartRate`; the facts derived from the result feed everything below, so that the
 * parts agree. The actions report a sheet's name, and the state here opens it. Closing and
 * replaying are left to the owner through callbacks.
 */
import { useState } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import type { Play } from "@/api/records/plays";
import { fmtNum } from "@/lib/figures";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { Backdrop } from "@/ui/Backdrop";
import { Column } from "@/ui/Row";
import { space } from "@/ui/scale";
import { OnDarkGround } from "@/ui/theme";
import { ScoreCommentsSheet } from "../comments/ScoreCommentsSheet";
import { SendToMessageSheet } from "../embeds/SendToMessageSheet";
import { challenge, scoreShare } from "../embeds/scoreEmbeds";
import { HeartRateStrip } from "../heartRate/HeartRateStrip";
import { hasHeartRate } from "../heartRate/heartRate";
import { usePlayWithHeartRate } from "./queries";
import { ScoreActions, type ScoreSheet } from "./ScoreActions";
import { ScoreFace } from "./ScoreFace";
import { scoreFacts, scoreLine } from "./scoreFacts";
import type { Replay } from "./shownPlay";

type ScoreCardProps = {
  play: Play;
  onClose: () => void;
  /**
   * Without this callback `ScoreFace` gets no replay handler either.
   */
  onReplay?: (replay: Replay) => void;
};

/** The card with what belongs to it, and the sheets that open over it. */
export function ScoreCard({ play: given, onClose, onReplay }: ScoreCardProps) {
  // The larger side inset is used on both sides, which keeps the card centred: with 44 on the left
  // and 0 on the right, each side gets 44 plus the usual space.
  const { top, bottom, left, right } = useSafeAreaInsets();
  // One value for all three sheets, so at most one is open; undefined means none.
  const [sheet, setSheet] = useState<ScoreSheet>();
  // Use this play from here on, not `given`, which may lack the heart rate.
  const play = usePlayWithHeartRate(given);
  const facts = scoreFacts(play);
  const { playId, title, mode, level, gradeLabel, score } = facts;
  const points = fmtNum(score);
  const closeSheet = () => setSheet(undefined);

  const openChart = () => {
    // Closing comes first, because an owner may go back as it closes, as `PlayScreen` does. In the
    // other order that step back would leave the song that was just opened.
    onClose();
    openPath(links.song(facts.chartId));
  };
  const replay = () => {
    // Level 12 gives "Neon Tide · Double 12"; a level of 0 leaves the number out, and the name
    // ends with the mode.
    const name = `${title} · ${mode}${level > 0 ? ` ${level}` : ""}`;
    onReplay?.({ url: String(play.replay_embed_url), title: name, playId: play.play_id });
  };

  // The sheets stand beside the dark ground, not in it, so they don't take on its colours or
  // scroll with the card. The comments sheet exists only with a play id, since it has nothing to
  // load without one.
  return (
    <>
      <OnDarkGround>
        <ScrollView
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={[
            styles.content,
            {
              paddingTop: top + space.m,
              paddingBottom: bottom + space.m,
              paddingHorizontal: Math.max(left, right) + space.l,
            },
          ]}
        >
          <Backdrop onPress={onClose} />
          {/* Android leaves out what draws nothing: a tap between two buttons would fall on the backdrop. */}
          <Column gap="m" collapsable={false} style={styles.column}>
            <ScoreFace
              play={play}
              facts={facts}
              onOpenChart={openChart}
              onReplay={onReplay && replay}
            />
            {hasHeartRate(play) && (
              <HeartRateStrip
                avg={play.hr_avg}
                peak={play.hr_peak}
                series={play.hr_series}
                source={play.hr_source}
                durationS={play.hr_duration_s}
                songDurationS={play.song_duration_s}
                maxHr={play.hr_max}
              />
            )}
            <ScoreActions
              play={play}
              facts={facts}
              onOpenSheet={setSheet}
              onOpenChart={openChart}
              onClose={onClose}
            />
          </Column>
        </ScrollView>
      </OnDarkGround>
      {playId && (
        <ScoreCommentsSheet
          playId={playId}
          visible={sheet === "comments"}
          onClose={closeSheet}
          contextLine={scoreLine(facts)}
        />
      )}
      <SendToMessageSheet
        visible={sheet === "send"}
        onClose={closeSheet}
        title={`Send "${title}"`}
        description={`${gradeLabel} · ${points}`}
        payload={scoreShare(play)}
      />
      <SendToMessageSheet
        visible={sheet === "challenge"}
        onClose={closeSheet}
        title={`Challenge: ${title}`}
        description={`Target ${points} ${gradeLabel}`}
        payload={challenge(play)}
        tone="amber"
      />
    </>
  );
}

/**
 * `flexGrow` lets the content fill the screen, so a short card sits in the middle, while a tall
 * one makes the view scroll. The column stops at 380 on wide screens.
 */
const styles = StyleSheet.create({
  content: { flexGrow: 1, justifyContent: "center" },
  column: { alignSelf: "center", width: "100%", maxWidth: 380 },
});
