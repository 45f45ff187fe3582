import { Chip } from "@/ui/Chip";
import { Rail } from "@/ui/Rail";
import { Row } from "@/ui/Row";
import { useChosenInView } from "@/ui/useChosenInView";
import { PROFILE_TABS, type ProfileTab } from "./profilePage";

type ProfileTabsProps = { tab: ProfileTab; onChange: (tab: ProfileTab) => void };

export function ProfileTabs({ tab, onChange }: ProfileTabsProps) {
  const { rail, place } = useChosenInView(tab);
  return (
    <Rail ref={rail}>
      <Row gap="s" role="tablist">
        {PROFILE_TABS.map(({ key, label }) => (
          <Chip
            key={key}
            role="tab"
            label={label}
            active={key === tab}
            onPress={() => onChange(key)}
            onLayout={place(key)}
          />
        ))}
      </Row>
    </Rail>
  );
}
