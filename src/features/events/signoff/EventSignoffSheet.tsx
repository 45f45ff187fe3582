import { useState } from "react";
import { StyleSheet } from "react-native";
import type { CommunityEvent } from "@/api/records/events";
import { useAuth } from "@/shell/session";
import { Overlay } from "@/ui/Overlay";
import { SignoffCard } from "./SignoffCard";
import { nothingTyped } from "./steps";

type EventSignoffSheetProps = { visible: boolean; event: CommunityEvent; onClose: () => void };

/** Leads through what an event asks of its guests, one step at a time. */
export function EventSignoffSheet({ visible, event, onClose }: EventSignoffSheetProps) {
  const { user } = useAuth();
  const [typed, setTyped] = useState(nothingTyped);
  const [wasVisible, setWasVisible] = useState(false);
  const [opening, setOpening] = useState(0);
  if (visible !== wasVisible) {
    setWasVisible(visible);
    if (visible) {
      setOpening(opening + 1);
      const { waiver } = typed;
      setTyped({ ...typed, waiver: { ...waiver, email: waiver.email || user?.email || "" } });
    }
  }
  return (
    <Overlay
      visible={visible}
      onClose={onClose}
      motion="fade"
      placement="centre"
      style={styles.place}
    >
      {/* Each opening begins anew, whatever a signature of the last one still does. */}
      <SignoffCard key={opening} {...{ event, onClose, typed, setTyped }} />
    </Overlay>
  );
}

const styles = StyleSheet.create({ place: { alignItems: "center" } });
