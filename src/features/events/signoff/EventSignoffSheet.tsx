import type { CommunityEvent } from "@/api/records/events";

type EventSignoffSheetProps = { visible: boolean; event: CommunityEvent; onClose: () => void };

export const EventSignoffSheet = (_: EventSignoffSheetProps) => null;
