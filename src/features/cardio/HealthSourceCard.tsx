/*
 * Tells whether this device has a health store and asks for permission to read it. Each visit
 * checks again and moves the status to ready or unavailable; a granted request moves it on to
 * done. A refusal is kept apart from the status, so its message can stand beside the button.
 * Granting also clears the last backfill result in the shared store.
 */
import { useFocusEffect } from "expo-router";
import { useCallback, useState } from "react";
import { healthKit } from "@/kit/heartRate/watch/healthKit";
import { askForHeartRates } from "@/kit/heartRate/watch/owner";
import { useAuth } from "@/shell/session";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { Outcome } from "@/ui/Outcome";
import { Txt } from "@/ui/Txt";
import { forgetResult } from "./backfill";

const refusal = "Health access not granted. Allow it in the Health Connect app.";
const granted =
  "✓ Access is set up. If no permission sheet appeared just now, access was already granted earlier — review it any time in the Health Connect app.";

/** Where the heart rates come from, and the button that lets the app read them. */
export function HealthSourceCard() {
  const { user } = useAuth();
  // While this is "checking", neither the button nor a message about the device is drawn. That
  // holds for the first check; later visits keep the old status until the new answer comes.
  const [status, setStatus] = useState<"checking" | "ready" | "done" | "unavailable">("checking");
  const [busy, setBusy] = useState(false);
  const [refused, setRefused] = useState(false);
  // The page stays mounted, and Health Connect may have been installed or access revoked since the last visit.
  useFocusEffect(
    useCallback(() => {
      // Switched off on leaving, so a late answer changes nothing. Otherwise the check of an
      // earlier visit could overwrite that of the current one.
      let isShown = true;
      setRefused(false);
      // This also takes "done" from an earlier visit back to "ready", which brings the button
      // back.
      void healthKit.isAvailable().then((available) => {
        if (isShown) setStatus(available ? "ready" : "unavailable");
      });
      return () => {
        isShown = false;
      };
    }, []),
  );
  const ask = async () => {
    setBusy(true);
    setRefused(false);
    // Asks on behalf of an account, not just the phone: readings that went to another account come
    // to this one once access is granted.
    const isGranted = await askForHeartRates(String(user?.id));
    setBusy(false);
    setRefused(!isGranted);
    // The status stays as it was after a refusal, so the button is still there for another try.
    if (!isGranted) return;
    setStatus("done");
    // The last backfill may have been refused.
    forgetResult();
  };
  return (
    <Card title="♥ Works with Health Connect">
      <Txt kind="small" color="textMuted">
        Tavoro reads the workout heart rate you record to Health Connect (for example with an Apple
        Watch) and overlays it on your plays — nothing is ever written back. You can change or
        revoke access anytime in the Health Connect app.
      </Txt>
      <Txt kind="small">
        Other players see the heart rates of your plays, on your scores and days.
      </Txt>
      {status === "ready" && (
        <Button
          label="Allow Health Connect access"
          variant="quiet"
          busy={busy}
          onPress={() => void ask()}
        />
      )}
      {status === "done" && (
        <Outcome spoken={granted}>
          <Txt kind="small" color="success">
            {granted}
          </Txt>
        </Outcome>
      )}
      {status === "unavailable" && (
        <Txt kind="small" weight="700">
          Health Connect isn't available on this device.
        </Txt>
      )}
      {refused && (
        <Outcome spoken={refusal} isError>
          <Txt kind="small" color="danger">
            {refusal}
          </Txt>
        </Outcome>
      )}
    </Card>
  );
}
