/*
 * Describes two writes to loseAnswers: issuing a voucher and redeeming one. Each case gives the
 * page, the steps that prepare it, the presses that send the request, and the text that has to
 * show in the end.
 */
import { giveVoucher } from "../../../../demo/world/venue/belts";
import { loseAnswers } from "../../../../test/lostAnswers/loseAnswers";
import { account, press, service, type } from "../../../../test/openApp";

const at = () => "/control-panel?section=vouchers";
const grants = "POST /api/checkins/dojo/london-corvane/loyalty/grants";

loseAnswers(
  {
    "a voucher given by hand": {
      at,
      async first() {
        await type("Search by username…", "mossy");
        await press(/Choose @mossy/);
        await press(/^Reward/);
        await press("Gift month");
        await type("Why it's being issued", "For the towels");
      },
      typed: "For the towels",
      presses: ["Issue voucher"],
      request: grants,
      shows: "Issued Gift month to mossy.",
    },
    "a redeemed voucher": {
      // The voucher is put into the demo world before the address is returned, so the list already
      // has it when the page opens.
      at() {
        giveVoucher(service.world, account("mossy"), { kind: "guest_month" });
        return at();
      },
      first: () => type("Search code or member…", "mossy"),
      presses: [/^Redeem \w{6}$/, "Redeem"],
      request: grants,
      shows: /^\w{6} redeemed — mossy's /,
    },
  },
  "admin",
);
