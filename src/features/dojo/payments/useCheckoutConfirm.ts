import { useEffect, useEffectEvent, useRef, useState } from "react";
import { watchAppFocus } from "@/platform/appFocus";
import { askAgain } from "./askAgain";

export type ConfirmStatus = "idle" | "confirming" | "confirmed" | "unconfirmed";

/**
 * Confirms a payment, also each time the member returns to the app, until it is there or nobody waits for it any more.
 */
export function useCheckoutConfirm(check: () => Promise<boolean>) {
  const [status, setStatus] = useState<ConfirmStatus>("idle");
  /** The purchase that is waited for. The look for an earlier one may still be running. */
  const wanted = useRef<{ isLookedFor?: boolean }>(undefined);

  const confirm = async () => {
    const purchase = wanted.current;
    if (!purchase || purchase.isLookedFor) return;
    purchase.isLookedFor = true;
    setStatus("confirming");
    const isWanted = () => wanted.current === purchase;
    const isFound = await askAgain(check, { attempts: 8, waitMs: 3_000, isWanted });
    purchase.isLookedFor = false;
    if (!isWanted()) return;
    if (isFound) wanted.current = undefined;
    setStatus(isFound ? "confirmed" : "unconfirmed");
  };

  const confirmOnReturn = useEffectEvent(confirm);
  useEffect(() => {
    const stop = watchAppFocus((inFront) => void (inFront && confirmOnReturn()));
    return () => {
      stop();
      wanted.current = undefined;
    };
  }, []);

  return {
    status,
    /** Before the payment page opens: the member's return begins the confirmation. */
    arm() {
      wanted.current = {};
      setStatus("idle");
    },
    begin() {
      if (!wanted.current) wanted.current = {};
      void confirm();
    },
    reset() {
      wanted.current = undefined;
      setStatus("idle");
    },
  };
}
