import { useEffect, useRef } from "react";
import { type ScrollViewInstance, View } from "react-native";
import { Chip } from "@/ui/Chip";
import { Rail } from "@/ui/Rail";
import { Row } from "@/ui/Row";
import { touchSize } from "@/ui/scale";
import { PROFILE_TABS, type ProfileTab } from "./profilePage";

type ProfileTabsProps = { tab: ProfileTab; onChange: (tab: ProfileTab) => void };

export function ProfileTabs({ tab, onChange }: ProfileTabsProps) {
  const rail = useRef<ScrollViewInstance>(null);
  const places = useRef(new Map<ProfileTab, number>());
  // The header opens tabs that may lie beyond the edge.
  useEffect(() => {
    const x = places.current.get(tab);
    if (x !== undefined) rail.current?.scrollTo({ x: x - touchSize });
  }, [tab]);
  return (
    <Rail ref={rail}>
      <Row gap="s" role="tablist">
        {PROFILE_TABS.map(({ key, label }) => (
          <View
            key={key}
            onLayout={({ nativeEvent }) => places.current.set(key, nativeEvent.layout.x)}
          >
            <Chip role="tab" label={label} active={key === tab} onPress={() => onChange(key)} />
          </View>
        ))}
      </Row>
    </Rail>
  );
}
