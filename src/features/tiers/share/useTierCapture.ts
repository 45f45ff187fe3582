import { useRef, useState } from "react";
import type { ViewInstance } from "react-native";
import { wait } from "@/lib/wait";
import { capturePng } from "@/platform/capture";
import { share } from "@/platform/share";
import { notify, notifyFailure } from "@/ui/dialogs";

/** Until the title and the credit line have been drawn. */
const drawingMs = 50;

/** Shares a view as a picture. `isCapturing` while it has to look as in the picture. */
export function useTierCapture(title: string) {
  const view = useRef<ViewInstance>(null);
  const isBusy = useRef(false);
  const [isCapturing, setCapturing] = useState(false);

  async function capture() {
    if (!(await share.canSendFiles())) {
      notify("Sharing unavailable", "Your device doesn't expose a share sheet.");
      return;
    }
    await wait(drawingMs);
    if (view.current) await share.png(await capturePng(view.current), title);
  }

  async function handleCapture() {
    if (isBusy.current || !view.current) return;
    isBusy.current = true;
    setCapturing(true);
    try {
      await capture();
    } catch (error) {
      notifyFailure("Capture failed", error, "Could not render the tier image.");
    }
    isBusy.current = false;
    setCapturing(false);
  }

  return { view, isCapturing, handleCapture };
}
