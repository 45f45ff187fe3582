import { useQueryClient } from "@tanstack/react-query";
import { useNavigation } from "expo-router";
import { useEffect, useEffectEvent, useRef, useState } from "react";
import type { FridgeTab } from "@/api/records/fridge";
import { errorText } from "@/lib/errors";
import { watchAppFocus } from "@/platform/appFocus";
import { askAgain } from "../payments/askAgain";
import { openPaymentPage } from "../payments/openPaymentPage";
import {
  fridgeTabQuery,
  isPaymentAddress,
  startReconciling,
  startSettling,
  useIsReconciling,
  useIsSettling,
} from "./queries";

export type SettlementNotice = {
  tone: "working" | "success" | "info" | "error";
  title: string;
  text: string;
};

type Navigation = {
  isFocused: () => boolean;
  setParams: (params: { payment: undefined }) => void;
};

const idsOf = (tab: FridgeTab | undefined) => tab?.history?.map(({ id }) => String(id)) ?? [];

/**
 * Pays the tab on a payment page, and finds out whether that has worked.
 *
 * @param hasReturned The page was opened by the payment page, after a payment.
 */
export function useSettlement(tab: FridgeTab | undefined, hasReturned: boolean) {
  const client = useQueryClient();
  const { isFocused, setParams } = useNavigation<Navigation>();
  const [notice, setNotice] = useState<SettlementNotice>();
  const [received, setReceived] = useState<string>();
  const [isOpening, setOpening] = useState(false);
  const isHere = useRef(false);
  const isConfirming = useRef(false);
  /** The tab while its payment was open. */
  const unpaid = useRef<FridgeTab>(undefined);
  const isOpen = !!tab?.settling;

  const readTab = () => client.invalidateQueries(fridgeTabQuery);
  const tell = (tone: SettlementNotice["tone"], title: string, text: string) =>
    setNotice({ tone, title, text });
  const forget = (tone: SettlementNotice["tone"]) =>
    setNotice((now) => (now?.tone === tone ? undefined : now));

  /** The website may have found the money first. Then only the tab tells. */
  const isPaidMeanwhile = async () => {
    await readTab();
    const known = idsOf(unpaid.current);
    const now = client.getQueryData(fridgeTabQuery.queryKey);
    return !!unpaid.current && idsOf(now).some((id) => !known.includes(id));
  };

  /** Whether the payment has been found. A quiet check only tells of success. */
  const check = async (isQuiet = false) => {
    const say = isQuiet ? () => {} : tell;
    const asked = startReconciling(client);
    if (!asked) return false;
    say("working", "Checking your payment", "Asking Square for the latest status…");
    const answer = await asked.catch((error: unknown) => {
      const text = errorText(error, "Your tab is safe. Please try the check again.");
      say("error", "Couldn’t check Square", text);
    });
    if (!answer) return false;
    const { reconciled = 0, total_pence = 0, settling } = answer;
    if (reconciled > 0 || (!settling && (await isPaidMeanwhile()))) {
      unpaid.current = undefined;
      setReceived(undefined);
      tell(
        "success",
        "Tab settled — thank you",
        total_pence > 0
          ? "Payment confirmed. Anything added after checkout is still on your tab."
          : "Square confirmed the payment and your fridge tab is clear.",
      );
      return true;
    }
    if (settling) {
      void readTab();
      say(
        "info",
        "Payment not confirmed yet",
        "If you just paid, Square may need a moment. You can check again without being charged twice.",
      );
    } else {
      say("info", "No payment is waiting", "Your tab is ready whenever you want to settle it.");
    }
    return false;
  };

  const confirm = async (isQuiet = false) => {
    if (isConfirming.current) return;
    isConfirming.current = true;
    await askAgain((isLast) => check(isQuiet || !isLast), {
      attempts: 6,
      waitMs: 3_000,
      isWanted: () => isHere.current,
    });
    isConfirming.current = false;
  };

  const open = async (address: string) => {
    if (!isPaymentAddress(address)) {
      const way = "Tap “Try checkout again” to recover the Square link.";
      tell("error", "Checkout link unavailable", `Your tab is safe. ${way}`);
      return;
    }
    setOpening(true);
    tell("working", "Opening Square", "Your secure checkout is ready…");
    try {
      await openPaymentPage(address);
      await confirm();
      // Nothing else ends it if a quiet look was already under way.
      forget("working");
    } catch (error) {
      const reason = errorText(error, "").replace(/\.?$/, ". ").replace(/^\. /, "");
      const way = "Your checkout is saved — use “Continue to Square” below.";
      tell("error", "Square didn’t open", reason + way);
    }
    setOpening(false);
  };

  const settle = async () => {
    const asked = startSettling(client);
    if (!asked) return;
    tell("working", "Preparing your checkout", "Creating one secure Square payment for this tab…");
    const payment = await asked.catch((error: unknown) => {
      const fallback = "Your tab is saved. Try again and we will resume the same checkout.";
      tell("error", "Checkout didn’t open", errorText(error, fallback));
    });
    void readTab();
    if (!payment) return;
    setReceived(payment);
    // Nobody who has gone on is thrown into a payment.
    if (isFocused()) await open(payment);
    else setNotice(undefined);
  };

  useEffect(() => {
    isHere.current = true;
    return () => {
      isHere.current = false;
    };
  }, []);

  useEffect(() => {
    if (tab?.settling) unpaid.current = tab;
  }, [tab]);

  const confirmNow = useEffectEvent(confirm);
  const checkQuietly = useEffectEvent(() => check(true));
  useEffect(() => {
    if (!hasReturned) return;
    // Or the next payment, or a reload, would begin as if it had been paid.
    setParams({ payment: undefined });
    // The money takes a moment longer than the way back.
    void confirmNow(true);
  }, [hasReturned, setParams]);
  useEffect(() => {
    // Also when it is over: the website may have found the money.
    if (isOpen || unpaid.current) void checkQuietly();
  }, [isOpen]);
  useEffect(
    () => (isOpen ? watchAppFocus((inFront) => void (inFront && confirmNow())) : undefined),
    [isOpen],
  );

  return {
    notice,
    address: tab?.checkout_url || received,
    isOpening,
    isPreparing: useIsSettling(),
    isChecking: useIsReconciling(),
    /** "Your tab is clear" holds until the next drink. */
    forgetSuccess: () => forget("success"),
    check,
    open,
    settle,
  };
}

export type Settlement = ReturnType<typeof useSettlement>;
