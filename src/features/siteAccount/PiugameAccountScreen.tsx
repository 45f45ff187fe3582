/*
 * Hosts the three tabs below a shared header and renders only the selected one, so switching
 * unmounts the tab that was left. The route's tab parameter picks the first tab; after that the
 * choice lives in local state and the route is not updated.
 */
import { useLocalSearchParams } from "expo-router";
import { useState } from "react";
import { Screen } from "@/shell/Screen";
import { Segments } from "@/ui/Segments";
import { Txt } from "@/ui/Txt";
import { AvatarTab } from "./avatar/AvatarTab";
import { RivalTab } from "./rival/RivalTab";
import { TitlesTab } from "./titles/TitlesTab";

/**
 * The order here is the order of the segments, and the first entry is the fallback for an unknown
 * tab.
 */
const tabs = [
  { value: "titles", label: "Titles", View: TitlesTab },
  { value: "avatar", label: "Avatar", View: AvatarTab },
  { value: "rival", label: "Rival", View: RivalTab },
] as const;

/** Title, avatar and rival of the player's account on the game's score site, changed there by the service. */
export function PiugameAccountScreen() {
  const { tab } = useLocalSearchParams<{ tab?: string }>();
  // Runs on the first render only: "rival" opens Rival, while a missing or unknown value opens
  // Titles.
  const [selected, select] = useState(() => tabs.find(({ value }) => value === tab) ?? tabs[0]);
  return (
    <Screen
      title="PIUGAME account"
      scroll={false}
      head={
        <>
          <Segments
            look="accent"
            options={tabs}
            value={selected.value}
            onChange={(value) => select(tabs.find((each) => each.value === value) ?? tabs[0])}
          />
          <Txt kind="caption" color="textDim">
            Changes here are made on your PIUGAME account, only when you confirm them.
          </Txt>
        </>
      }
    >
      <selected.View />
    </Screen>
  );
}
