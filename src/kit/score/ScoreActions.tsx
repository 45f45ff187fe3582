/*
 * Draws the row of round buttons under a score card and leaves the work to its parent, apart from
 * sharing. Which buttons appear follows from two facts: `playId` allows comments, `chartPath`
 * allows the chart, sending and challenging, and either one allows sharing. Close is there in
 * every case. A play without an id but with a chart therefore loses only the comments.
 */
import { useState } from "react";
import type { Play } from "@/api/records/plays";
import { t } from "@/i18n/texts";
import { useIsHere } from "@/ui/InFront";
import { Row } from "@/ui/Row";
import { IconAction } from "./IconAction";
import type { ScoreFacts } from "./scoreFacts";
import { sharePlay } from "./sharePlay";

/**
 * `ScoreCard` compares its state with these names to decide which sheet is visible, so a new one
 * needs a sheet there.
 */
export type ScoreSheet = "comments" | "send" | "challenge";

type ScoreActionsProps = {
  play: Play;
  facts: ScoreFacts;
  onOpenSheet: (sheet: ScoreSheet) => void;
  onOpenChart: () => void;
  onClose: () => void;
};

/** The actions of a score card, without those that would lead nowhere. */
export function ScoreActions(props: ScoreActionsProps) {
  const { play, facts, onOpenSheet, onOpenChart, onClose } = props;
  const { playId, chartPath } = facts;
  const [sharing, setSharing] = useState(false);
  const isHere = useIsHere();

  const handleShare = async () => {
    setSharing(true);
    // A failed share is swallowed here, so the next line still runs. Otherwise the button would
    // stay busy, and the rejection would go unhandled, as the press handler doesn't wait for it.
    await sharePlay(play, isHere).catch(() => undefined);
    setSharing(false);
  };

  return (
    <Row justify="center" gap="s" wrap>
      {playId && (
        <IconAction
          icon="bubble.left.and.bubble.right.fill"
          label={t("feed.comment")}
          onPress={() => onOpenSheet("comments")}
        />
      )}
      {chartPath && (
        <>
          <IconAction icon="music.note" label={t("score.viewChart")} onPress={onOpenChart} />
          <IconAction
            icon="paperplane.fill"
            label={t("common.send")}
            onPress={() => onOpenSheet("send")}
            accent
          />
          <IconAction
            icon="trophy.fill"
            label={t("score.challenge")}
            onPress={() => onOpenSheet("challenge")}
            amber
          />
        </>
      )}
      {(playId || chartPath) && (
        <IconAction
          icon="square.and.arrow.up"
          label={t("common.share")}
          onPress={() => void handleShare()}
          busy={sharing}
        />
      )}
      <IconAction icon="xmark" label={t("common.close")} onPress={onClose} />
    </Row>
  );
}
