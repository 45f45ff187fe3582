import { useEffect, useRef, useState } from "react";
import { watchAppFocus } from "@/platform/appFocus";
import { askAgain } from "./askAgain";

export type ConfirmStatus = "idle" | "confirming" | "confirmed" | "unconfirmed";

/**
 * Confirms a payment, also each time the member returns to the app, until it is there or nobody waits for it any more.
 */
export function useCheckoutConfirm(check: () => Promise<boolean>) {
  const [status, setStatus] = useState<ConfirmStatus>("idle");
  /** Numbers the purchases, since the look for an earlier one may still be running. 0 while nobody waits. */
  const wanted = useRef(0);
  const purchases = useRef(0);
  const looking = useRef(0);

  const expect = () => {
    purchases.current += 1;
    wanted.current = purchases.current;
  };

  const confirm = async () => {
    const purchase = wanted.current;
    if (!purchase || looking.current === purchase) return;
    looking.current = purchase;
    setStatus("confirming");
    const found = await askAgain(check, {
      attempts: 8,
      waitMs: 3_000,
      isWanted: () => wanted.current === purchase,
    });
    if (looking.current === purchase) looking.current = 0;
    if (found === undefined || wanted.current !== purchase) return;
    if (found) wanted.current = 0;
    setStatus(found ? "confirmed" : "unconfirmed");
  };

  const latest = useRef(confirm);
  useEffect(() => {
    latest.current = confirm;
  });
  useEffect(() => {
    const stop = watchAppFocus((inFront) => void (inFront && latest.current()));
    return () => {
      stop();
      wanted.current = 0;
    };
  }, []);

  return {
    status,
    /** Before the payment page opens: the member's return begins the confirmation. */
    arm() {
      expect();
      setStatus("idle");
    },
    begin() {
      if (!wanted.current) expect();
      void latest.current();
    },
    reset() {
      wanted.current = 0;
      setStatus("idle");
    },
  };
}
