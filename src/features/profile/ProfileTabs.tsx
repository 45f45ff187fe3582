/*
 * Shows the profile's tabs as chips in a rail. The parent holds the choice; `useChosenInView` gets
 * the chosen tab and links the rail with the chips through `rail` and `place`.
 */
import { Chips } from "@/ui/Chips";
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
        <Chips role="tab" options={PROFILE_TABS} value={tab} onChange={onChange} place={place} />
      </Row>
    </Rail>
  );
}
