import { useCallback, useEffect, useRef, useState } from "react";
import type { ViewInstance } from "react-native";
import type { Chart } from "@/api/records/songs";
import type { TierRow } from "@/api/records/tiers";
import { resolveJacketSource } from "@/kit/chart/jackets";
import { wait } from "@/lib/wait";
import { capturePng } from "@/platform/capture";
import { share } from "@/platform/share";
import { notify, notifyFailure } from "@/ui/dialogs";
import { useIsHere } from "@/ui/InFront";

/** Until the title, the credit line and what has just been loaded are drawn. */
const drawingMs = 50;
/** Since the last jacket came. Those that are slower stay black in the picture. */
const patienceMs = 5_000;

/** Shares a view as a picture. `isCapturing` while it has to look as in the picture. */
export function useTierCapture(title: string, sections: readonly TierRow[], jacketWidth: number) {
  const view = useRef<ViewInstance>(null);
  const isHere = useIsHere();
  const isBusy = useRef(false);
  const [isCapturing, setCapturing] = useState(false);
  const jackets = useRef(new Set<unknown>());
  const lastCame = useRef(0);
  const onJacket = useCallback((chart: Chart) => {
    jackets.current.add(chart.chart_id);
    lastCame.current = Date.now();
  }, []);

  // biome-ignore lint/correctness/useExhaustiveDependencies: another level draws its own, and another width all anew
  useEffect(() => () => jackets.current.clear(), [title, jacketWidth]);

  const isLoading = (chart: Chart) =>
    !jackets.current.has(chart.chart_id) && !!resolveJacketSource(chart.jacket_url);

  async function drawAll() {
    lastCame.current = Date.now();
    do await wait(drawingMs);
    while (
      Date.now() < lastCame.current + patienceMs &&
      sections.some(({ charts }) => charts.some(isLoading))
    );
    await wait(drawingMs);
  }

  async function capture() {
    if (!(await share.canSendFiles())) {
      notify("Sharing unavailable", "Your device doesn't expose a share sheet.");
      return;
    }
    await drawAll();
    const picture =
      isHere() && view.current && (await capturePng(view.current, "tavoro-tiers.png"));
    if (picture && isHere()) await share.png(picture, title);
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

  return { view, isCapturing, onJacket, handleCapture };
}
