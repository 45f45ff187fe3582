/*
 * Draws a small payment page as HTML and carries out the button that was pressed on it. A payment
 * is found by the id in the address; while it is open the page shows a form, and afterwards a
 * sentence about how it ended with a link back. The form posts to the same address, and the answer
 * to a known payment is a redirect: to the page again, to where the buyer left, or to where a paid
 * order leads.
 */
import { html } from "hono/html";
import { formatPence } from "@/lib/money";
import type { Call, Endpoints } from "../../call.ts";
import { type Payment, paymentsOf } from "../../world/venue/payments.ts";

/**
 * Whatever the html tag returns, named by way of the function so that it need not be spelled out.
 */
type Content = ReturnType<typeof html>;

const style = `
  *{box-sizing:border-box}
  body{margin:0;min-height:100vh;padding:24px 16px;background:#eef1f4;color:#1b2430;font:16px/1.5 system-ui,sans-serif}
  main{max-width:420px;margin:0 auto;background:#fff;border-radius:16px;box-shadow:0 2px 16px #1b243018;overflow:hidden}
  header{padding:20px 24px;border-bottom:1px solid #e3e8ed;display:flex;align-items:center;gap:12px}
  header i{width:40px;height:40px;border-radius:10px;background:#1b2430;color:#fff;font:700 18px/40px system-ui;text-align:center}
  section{padding:24px}
  h1{margin:0;font-size:16px;line-height:1.4}
  p{margin:0}
  small,.quiet{color:#5b6878;font-size:14px}
  .sum{margin:4px 0 24px;font-size:36px;font-weight:700;line-height:1.2}
  .card{display:flex;justify-content:space-between;padding:14px 16px;border:1px solid #c9d2dc;border-radius:10px;margin-bottom:16px}
  .refused{padding:12px 16px;margin-bottom:16px;border-radius:10px;background:#fdecec;color:#a01818}
  button,.back{display:block;width:100%;min-height:48px;padding:12px;border:1px solid #c9d2dc;border-radius:10px;background:#fff;color:#1b2430;font:600 16px/1.4 system-ui;text-align:center;text-decoration:none;cursor:pointer}
  button.pay{background:#006aff;border-color:#006aff;color:#fff}
  .others{display:grid;grid-template-columns:1fr 1fr;gap:8px;margin:8px 0}
  .others button{padding:12px 4px;font-size:15px}
  footer{padding:16px 24px;background:#f7f9fb;text-align:center}
`;

/**
 * The frame around each state of the page. Plain text such as the title is escaped by the html
 * tag, while content made with the same tag goes in as markup; a plain string given as content
 * would show its tags as text.
 */
const page = (title: string, content: Content) => html`<!doctype html>
  <html lang="en">
    <meta charset="utf-8">
    <meta name="viewport" content="width=device-width">
    <title>${title} · Secure checkout</title>
    <style>${style}</style>
    <main>
      <header>
        <i aria-hidden="true">L</i>
        <div>
          <h1>London Corvane</h1>
          <small>Secure checkout</small>
        </div>
      </header>
      <section>${content}</section>
      <footer><small>🔒 A preview: no money is moved, and no card is asked for.</small></footer>
    </main>`;

/**
 * The value travels as the form field "way", which the POST handler below compares word for word.
 * A button's value and that handler must be changed together.
 */
const button = (way: string, label: string, look = "") =>
  html`<button name="way" value="${way}" class="${look}">${label}</button>`;

/**
 * The form has no action, so the browser posts it to the address it is on, where the id of the
 * payment already stands.
 */
const openPage = ({ title, pence }: Payment, isRefused: boolean) =>
  page(
    title,
    html`<p class="quiet">${title}</p>
      <p class="sum">${formatPence(pence)}</p>
      ${isRefused ? html`<p class="refused" role="alert">Your card was refused. Nothing has been paid.</p>` : ""}
      <p class="card"><span>Test card</span><span>•••• 4242</span></p>
      <form method="post">
        ${button("pay", "Pay", "pay")}
        <div class="others">${button("late", "Pay late")}${button("refused", "Card refused")}</div>
        ${button("leave", "Leave")}
      </form>`,
  );

/**
 * One sentence for each status except "open", which gets the form instead. A new status needs its
 * words here, as the page looks them up by the status itself.
 */
const closedWords = {
  sent: "Paid. The money is on its way, and there is nothing more to do.",
  succeeded: "This has been paid.",
  cancelled: "This payment has been cancelled. Nothing has been paid.",
};

/** The hosted payment page, with what can happen on one. */
export const endpoints: Endpoints = (app, world) => {
  // Ids are compared as text because a route parameter is text. No match gives undefined, and each
  // handler makes its own 404 of that.
  const paymentOf = (c: Call) =>
    paymentsOf(world()).all.find(({ id }) => String(id) === c.req.param("id"));

  app.get("/pay/:id", (c) => {
    const payment = paymentOf(c);
    if (!payment) return c.html(page("Payment", html`<p>There is no such payment.</p>`), 404);
    const { title, status, leftPath, paidPath } = payment;
    // The redirect after a refusal ends in "?refused" with no value, which is read as an empty
    // string. Testing for undefined sees it; testing for truth would not.
    if (status === "open") return c.html(openPage(payment, c.req.query("refused") !== undefined));
    return c.html(
      page(
        title,
        html`<p class="quiet">${title}</p>
          <p style="margin:4px 0 24px">${closedWords[status]}</p>
          <a class="back" href="${status === "cancelled" ? leftPath : paidPath}">Back to Tavoro</a>`,
      ),
    );
  });

  app.post("/pay/:id", async (c) => {
    const payment = paymentOf(c);
    if (!payment) return c.notFound();
    const { way } = await c.req.parseBody();
    // Status 303 makes the browser fetch the next page with GET, so reloading that page does not
    // send the form again. The payment itself is left untouched here.
    if (way === "refused") return c.redirect(`/pay/${payment.id}?refused`, 303);
    // Leaving changes nothing about the payment either. What gets past this line is paid: "late"
    // with 60,000 as the delay, anything else, even a missing word, with the default of pay.
    if (way === "leave") return c.redirect(payment.leftPath, 303);
    // Whoever has paid goes back at once; the money comes later.
    void paymentsOf(world()).pay(payment, way === "late" ? 60_000 : undefined);
    return c.redirect(payment.paidPath, 303);
  });
};
