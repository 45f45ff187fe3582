import type { Account } from "../accounts.ts";
import { createIds } from "../ids.ts";
import { kept } from "../kept.ts";
import { pass } from "../pace.ts";

type Sale = {
  payer: Account;
  title: string;
  pence: number;
  /** The app's page for whoever has paid, with `payment=success` or another sign of it. */
  paidPath: string;
  /** For whoever hasn't. */
  leftPath: string;
  /** How long the money takes to arrive. */
  settleMs?: number;
  onPaid: () => void;
};

export type Payment = Sale & {
  id: number;
  /** "sent" once the payer has paid, until the money has arrived. */
  status: "open" | "sent" | "succeeded" | "cancelled";
  created: number;
  updated: number;
};

/** Payments on the hosted page. Whoever sells something opens one, and is told when the money is there. */
export const paymentsOf = kept(() => {
  const nextId = createIds("payment");
  const all: Payment[] = [];
  const listeners: ((payment: Payment) => void)[] = [];
  const change = (payment: Payment, status: Payment["status"]) =>
    Object.assign(payment, { status, updated: Date.now() });
  return {
    all,
    of: (payer: Account) => all.filter((payment) => payment.payer === payer),
    open(sale: Sale) {
      const now = Date.now();
      const payment: Payment = {
        ...sale,
        id: nextId(),
        status: "open",
        created: now,
        updated: now,
      };
      all.push(payment);
      return payment;
    },
    cancel: (payment: Payment) => void (payment.status === "open" && change(payment, "cancelled")),
    /** The money arrives a little later, as it does in life. */
    async pay(payment: Payment, delayMs = payment.settleMs ?? 2_000) {
      if (payment.status !== "open") return;
      change(payment, "sent");
      await pass(delayMs);
      change(payment, "succeeded");
      payment.onPaid();
      for (const listener of listeners) listener(payment);
    },
    /** Calls the listener for all money that arrives from now on. */
    onArrival: (listener: (payment: Payment) => void) => void listeners.push(listener),
  };
});

/** The page's address. It has to be whole, as the phone opens it in a browser. */
export const paymentAddress = ({ id }: Payment, requestUrl: string) =>
  new URL(`/pay/${id}`, requestUrl).href;
