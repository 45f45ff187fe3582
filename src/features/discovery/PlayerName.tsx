import { Txt } from "@/ui/Txt";

/** The signed-in player's own name is marked. */
export const PlayerName = ({ name, isViewer }: { name: string; isViewer?: boolean }) => (
  <>
    {name || "anonymous"}
    {isViewer && (
      <Txt kind="caption" weight="800" color="accent">
        {"  YOU"}
      </Txt>
    )}
  </>
);
