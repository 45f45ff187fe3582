import { usePathname } from "expo-router";
import { useEffect } from "react";
import { useStore } from "@/lib/store";
import { ReplayModal } from "../replay/ReplayModal";
import { ScoreCardSheet } from "./ScoreCardSheet";
import { closePlay, openReplay, shownPlay } from "./shownPlay";

/** Shows what `openPlay` and `openReplay` open. Mounted at the root, and closed when the page below changes. */
export function PlayViewer() {
  const { play, replay } = useStore(shownPlay);
  const page = usePathname();
  // biome-ignore lint/correctness/useExhaustiveDependencies: another page is the reason
  useEffect(() => closePlay, [page]);
  return (
    <>
      <ScoreCardSheet visible={!!play} data={play} onClose={closePlay} onReplay={openReplay} />
      <ReplayModal visible={!!replay} {...replay} onClose={closePlay} />
    </>
  );
}
