import { html } from "hono/html";
import { formatPence } from "@/lib/money";
import type { Call, Endpoints } from "../../call.ts";
import { page } from "../../page.ts";
import { paymentsOf } from "../../world/venue/payments.ts";

const ways = {
  pay: "Pay",
  late: "Pay late",
  refused: "Card refused",
  leave: "Leave",
};

/** The hosted payment page, with what can happen on one. */
export const endpoints: Endpoints = (app, world) => {
  const paymentOf = (c: Call) =>
    paymentsOf(world()).all.find(({ id }) => String(id) === c.req.param("id"));

  app.get("/pay/:id", (c) => {
    const payment = paymentOf(c);
    if (!payment) return c.html(page("Payment", html`<p>There is no such payment.</p>`), 404);
    if (payment.status !== "open") {
      return c.html(page("Payment", html`<p>This payment is closed.</p>`));
    }
    const refused = c.req.query("refused") !== undefined;
    return c.html(
      page(
        payment.title,
        html`<p style="font-size:2em"><b>${formatPence(payment.pence)}</b></p>
          ${refused ? html`<p role="alert">Your card was refused.</p>` : ""}
          <form method="post">
            ${Object.entries(ways).map(
              ([way, label]) =>
                html`<p><button name="way" value="${way}" style="font:inherit;padding:.6em 1.4em">${label}</button></p>`,
            )}
          </form>`,
      ),
    );
  });

  app.post("/pay/:id", async (c) => {
    const payment = paymentOf(c);
    if (!payment) return c.notFound();
    const { way } = await c.req.parseBody();
    if (way === "refused") return c.redirect(`/pay/${payment.id}?refused`, 303);
    if (way === "leave") return c.redirect(payment.leftPath, 303);
    // Whoever has paid goes back at once; the money comes later.
    void paymentsOf(world()).pay(payment, way === "late" ? 60_000 : undefined);
    return c.redirect(payment.paidPath, 303);
  });
};
