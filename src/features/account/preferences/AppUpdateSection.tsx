/*
 * Shows the installed version and how it stands against the newest build, with one button that
 * either checks or opens the update sheet. The updater holds the stage, and this section and the
 * sheet share the same one. The stage decides the wording, the colour and what the button does.
 */
import { useState } from "react";
import { UpdateSheet } from "@/shell/updates/UpdateSheet";
import { useAutoUpdate } from "@/shell/updates/useAutoUpdate";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { Outcome } from "@/ui/Outcome";
import { Section } from "@/ui/Section";
import { Txt } from "@/ui/Txt";
import { useNow } from "@/ui/ticker";
import { updateStatus } from "./updateStatus";

/** Absent in builds that a shop keeps up to date. */
export function AppUpdateSection() {
  const updater = useAutoUpdate();
  const [sheetOpen, setSheetOpen] = useState(false);
  // A current time from the ticker lets the minutes since the last check move on.
  const now = useNow();
  // Stands after the hooks, which React needs to run in the same order on each render.
  if (!updater.supported) return null;
  const { version, versionCode } = updater.currentVersion;
  const { stage } = updater.state;
  const status = updateStatus(updater.state, now);
  const available = stage === "available";
  // Neither the opening of the page nor a passing minute is news.
  const isResult = available || stage === "up-to-date" || stage === "error";
  // An empty spoken text keeps stages that are no result silent, though they are still shown.
  return (
    <Section title="APP UPDATES">
      <Card title="Tavoro for Android">
        <Txt kind="small" color="textMuted">
          You have v{version} (build {versionCode}). New builds download and install in-app —
          Android still asks you to confirm.
        </Txt>
        <Outcome spoken={isResult ? status : ""} isError={stage === "error"} stay>
          <Txt kind="small" color={stage === "error" ? "danger" : "text"}>
            {status}
          </Txt>
        </Outcome>
        <Button
          label={available ? "See update" : "Check for updates"}
          variant="secondary"
          busy={stage === "checking"}
          disabled={stage === "downloading" || stage === "installing"}
          onPress={() => (available ? setSheetOpen(true) : void updater.check())}
        />
      </Card>
      <UpdateSheet visible={sheetOpen} updater={updater} onClose={() => setSheetOpen(false)} />
    </Section>
  );
}
