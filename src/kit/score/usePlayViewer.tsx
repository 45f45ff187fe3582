import { useState } from "react";
import type { Play } from "@/api/records/plays";
import { ReplayModal } from "../replay/ReplayModal";
import { ScoreCardSheet } from "./ScoreCardSheet";

export type Replay = { url: string; title: string; playId?: Play["play_id"] };

/**
 * Shows single plays and their replays over any screen. `element` has to be drawn once, outside of the rows that
 * call the other two.
 */
export function usePlayViewer() {
  const [play, openPlay] = useState<Play>();
  const [replay, openReplay] = useState<Replay>();
  const element = (
    <>
      <ScoreCardSheet
        visible={!!play}
        data={play}
        onClose={() => openPlay(undefined)}
        onReplay={(url, title, playId) => openReplay({ url, title, playId })}
      />
      <ReplayModal visible={!!replay} {...replay} onClose={() => openReplay(undefined)} />
    </>
  );
  return { openPlay, openReplay, element };
}
