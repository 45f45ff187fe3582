/*
 * Shows a member's access to the venue and sells more of it, where the app allows payments. Two
 * queries feed the page: the access record decides the card and the holdings, the plans decide
 * approval and what is on sale. A purchase yields a checkout address, the payment page opens, and
 * the confirmation hook then looks for the payment and drives the banner. The return link enters
 * that same check. Errors and notes stand in the head, above whatever the queries have to show.
 */
import { useLocalSearchParams, useNavigation } from "expo-router";
import { useEffect, useEffectEvent, useState } from "react";
import { VENUE_SLUG } from "@/kit/venue/venue";
import { errorText } from "@/lib/errors";
import { PAYMENTS_ENABLED } from "@/shell/access";
import { links } from "@/shell/links";
import { useAuth } from "@/shell/session";
import { WEBSITE_HOST } from "@/shell/website";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { LoadFailure, RefreshFailure, useLoadError, useRetry } from "@/ui/QueryView";
import { LoadingState, Notice } from "@/ui/states";
import { Txt } from "@/ui/Txt";
import { useAfterChange } from "@/ui/useAfterChange";
import { usePageQuery } from "@/ui/usePageQuery";
import { DojoDirectionsVideo } from "../access/DojoDirectionsVideo";
import { FeatureUnavailable } from "../payments/FeatureUnavailable";
import { openPaymentPage } from "../payments/openPaymentPage";
import type { ConfirmStatus } from "../payments/useCheckoutConfirm";
import { DojoScreen } from "../section/DojoScreen";
import { AccessCard } from "./AccessCard";
import { Holdings } from "./Holdings";
import {
  type Purchase,
  useBuyAccess,
  useCancelMembership,
  venueAccessQuery,
  venuePlansQuery,
} from "./queries";
import { Sales } from "./Sales";
import { isRunning } from "./summary";
import { usePaymentConfirmation } from "./usePaymentConfirmation";

/**
 * The choice is made outside Membership, so none of its queries or payment hooks run where
 * payments are switched off.
 */
export const MembershipScreen = () =>
  PAYMENTS_ENABLED ? (
    <Membership />
  ) : (
    <FeatureUnavailable
      title="Membership"
      body="Dojo memberships and day passes are managed on the Tavoro website, not in this app. Your current access is shown on the Check In screen."
      website="membership"
      websiteLabel={`Manage membership on ${WEBSITE_HOST}`}
    />
  );

/** What a member may do at the venue, and how to buy more of it. */
function Membership() {
  const { user } = useAuth();
  const access = usePageQuery(venueAccessQuery(VENUE_SLUG, user?.id));
  const plans = usePageQuery(venuePlansQuery(user?.id));
  const accessError = useLoadError(access);
  const plansError = useLoadError(plans);
  const retry = useRetry(access);
  const payment = usePaymentConfirmation(user?.id);
  const { isFocused } = useNavigation();
  const [info, setInfo] = useState("");
  // The banner and the note about the checkout belong together; resetting one alone would leave a
  // message about a checkout that is over.
  const forgetCheckout = () => {
    payment.reset();
    setInfo("");
  };
  // Runs once the service has answered with a checkout. The order matters: expect the payment,
  // open the page, and begin checking after the opening has succeeded.
  const buying = useBuyAccess(user?.id, async ({ checkout_url, resumed }) => {
    // Nobody is thrown out of another page. The next press gets the same checkout.
    if (!isFocused()) return;
    setInfo(resumed ? "Picking up your earlier checkout — same secure Square page." : "");
    payment.expectPayment();
    try {
      await openPaymentPage(checkout_url);
    } catch (error) {
      // Nothing can have been paid on a page that didn't open, so the expectation is withdrawn.
      // Throwing again hands the failure to the purchase, whose error the head shows.
      forgetCheckout();
      throw error;
    }
    payment.begin();
  });
  const cancelling = useCancelMembership(user?.id);
  useReturn(payment.confirmReturn);

  // Clears both errors, as the head shows one at a time and prefers the purchase's: an old one
  // would hide a new failure to cancel.
  const forgetErrors = () => {
    buying.forgetError();
    cancelling.forgetError();
  };
  const buy = (purchase: Purchase) => {
    forgetErrors();
    buying.write(purchase);
  };
  // Passes on the membership as shown, so that one changed meanwhile can be told apart. `data` is
  // declared further down, which works because this runs on a press, after the render has
  // finished.
  const cancel = () => {
    forgetErrors();
    forgetCheckout();
    cancelling.write(data?.subscription, () => setInfo("Subscription cancelled."));
  };
  const error =
    (buying.error && errorText(buying.error, "Could not start checkout")) ||
    (cancelling.error && errorText(cancelling.error, "Could not cancel"));

  /** What has been said about the checkout is over with its result. */
  const isOpenYet = payment.status === "idle" || payment.status === "confirming";

  // New access data restarts the check only from "unconfirmed". A check under way is left alone,
  // and a confirmed or idle page starts none.
  const { data } = access;
  // A payment may show there first.
  useAfterChange(data, () => payment.status === "unconfirmed" && payment.begin());
  // Each query counts as settled with data or an error. A failed plans query therefore doesn't
  // hold back the membership, and a refresh with older data in hand doesn't bring the spinner
  // back.
  const isLoading = (!data && !accessError) || (!plans.data && !plansError);
  // Takes the first monthly plan that carries a message; the card gets undefined when there is
  // none.
  const stripe = plans.data?.plans.find(
    ({ plan_type, service_stripe }) => plan_type === "monthly" && service_stripe?.message,
  );
  // Access data is needed for everything below the title, while the plans may be missing. Sales
  // also need approval and no running membership, so a member whose membership runs isn't offered
  // another.
  return (
    <DojoScreen
      section={links.membership()}
      refresh={[access, plans]}
      head={
        <>
          <PaymentBanner status={payment.status} onDismiss={forgetCheckout} />
          {info && isOpenYet && (
            <Notice stay tone="info" text={info} onDismiss={() => setInfo("")} />
          )}
          {error && <Notice stay text={error} onDismiss={forgetErrors} />}
        </>
      }
    >
      <Txt kind="title" role="heading">
        Dojo Access & Membership
      </Txt>
      {isLoading ? (
        <LoadingState />
      ) : !data ? (
        <Card
          title="Membership status unavailable"
          description="We couldn't check your membership. Please try again."
        >
          <Button variant="secondary" label="Retry" busy={access.isFetching} onPress={retry} />
        </Card>
      ) : (
        <>
          <RefreshFailure query={access} errorText="Could not refresh your membership." />
          <AccessCard
            access={data}
            isApproved={plans.data?.isApproved}
            stripeMessage={stripe?.service_stripe?.message}
            isCancelling={cancelling.isPending}
            onCancel={cancel}
          />
          {plans.data?.isApproved && <DojoDirectionsVideo />}
          <Holdings {...data} />
          <LoadFailure query={plans} text="Could not load the day passes and memberships." />
          {plans.data?.isApproved && !isRunning(data.subscription) && (
            <Sales
              plans={plans.data.plans}
              isBuying={buying.isPending}
              onBuy={buy}
              // "You already have a pass for this day" was said of the last one.
              onChangeDay={forgetErrors}
            />
          )}
        </>
      )}
    </DojoScreen>
  );
}

/** The payment page's way back says so once: a page that is drawn again has nothing new to confirm. */
function useReturn(confirm: () => void) {
  const { payment } = useLocalSearchParams<{ payment?: string }>();
  // Not the router's `setParams`: while the app starts, that one changes another screen's parameters.
  const { setParams } = useNavigation<{ setParams: (params: { payment: undefined }) => void }>();
  // An effect event reads the latest `confirm` without being a dependency, so a new function on
  // each render doesn't run the effect again.
  const take = useEffectEvent(() => {
    // The parameter goes first. A later return link then changes it from undefined to "success"
    // again, which the effect notices; left in place, the second link would change nothing.
    setParams({ payment: undefined });
    confirm();
  });
  useEffect(() => {
    if (payment === "success") take();
  }, [payment]);
}

type PaymentBannerProps = { status: ConfirmStatus; onDismiss: () => void };

/**
 * The waiting banner can't be dismissed, while both outcomes can. An idle payment falls to the
 * default and shows nothing.
 */
function PaymentBanner({ status, onDismiss }: PaymentBannerProps) {
  switch (status) {
    case "confirming":
      return <Notice busy stay tone="info" text="Confirming your payment with Square…" />;
    case "confirmed":
      return (
        <Notice
          stay
          tone="success"
          text="Payment confirmed — your access is live. 🎉"
          onDismiss={onDismiss}
        />
      );
    case "unconfirmed":
      return (
        <Notice
          stay
          tone="warning"
          text="No payment confirmed yet. Finished paying? It can take a minute — pull down to refresh. Interrupted by your bank? Tap Buy again and the same secure checkout resumes; you won't be charged twice."
          onDismiss={onDismiss}
        />
      );
    default:
      return null;
  }
}
