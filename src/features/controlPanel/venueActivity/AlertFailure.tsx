import { useState } from "react";
import { errorText } from "@/lib/errors";
import { Notice } from "@/ui/states";
import type { VenueAlerts } from "./alerts";

/** Why the last change of the alerts wasn't saved. */
export function AlertFailure({ alerts }: { alerts: VenueAlerts }) {
  const error = alerts.floor.error ?? alerts.access.error;
  // Whoever returns to it has seen it, and isn't led to it again.
  const [seen] = useState(error);
  if (!error) return null;
  return (
    <Notice
      stay={error === seen}
      text={errorText(error, "Venue alert settings could not be saved. Try again.")}
    />
  );
}
