/*
 * Puts the vending machine, the member's tab and the settled payments on one page. The drinks and
 * the tab are separate queries with their own loading and error views, so one can be shown while
 * the other fails. The settlement state is made here once and handed down to the tab card, and a
 * purchase passes through here on its way from the machine to `buy`.
 */
import { useLocalSearchParams } from "expo-router";
import { PAYMENTS_ENABLED } from "@/shell/access";
import { links } from "@/shell/links";
import { WEBSITE_HOST } from "@/shell/website";
import { SectionHeading } from "@/ui/Card";
import { QueryView } from "@/ui/QueryView";
import { Column } from "@/ui/Row";
import { LoadingState } from "@/ui/states";
import { usePageQuery } from "@/ui/usePageQuery";
import { FeatureUnavailable } from "../payments/FeatureUnavailable";
import { DojoScreen } from "../section/DojoScreen";
import { fridgeItemsQuery, fridgeTabQuery, useBuyDrink } from "./queries";
import { SettledPayments } from "./SettledPayments";
import { TabCard } from "./TabCard";
import { useSettlement } from "./useSettlement";
import { VendingMachine } from "./VendingMachine";

/**
 * The switch sits outside `Fridge` so that none of its queries or settlement hooks run when
 * payments are off.
 */
export const FridgeScreen = () =>
  PAYMENTS_ENABLED ? (
    <Fridge />
  ) : (
    <FeatureUnavailable
      title="Fridge"
      body="Your fridge tab is viewed and settled on the Tavoro website, not in this app."
      website="fridge"
      websiteLabel={`Open the fridge on ${WEBSITE_HOST}`}
    />
  );

function Fridge() {
  // Comes from the address; just the exact value "success" counts below, and a missing or
  // different one gives false.
  const { payment } = useLocalSearchParams<{ payment?: string }>();
  const items = usePageQuery(fridgeItemsQuery);
  // Until this has data, the machine gets `undefined` as its total instead of 0, which keeps an
  // unknown tab apart from an empty one. A loaded tab without a total counts as 0.
  const tab = usePageQuery(fridgeTabQuery);
  const settlement = useSettlement(tab.data, payment === "success");
  const { buy, isBuying } = useBuyDrink();
  return (
    <DojoScreen
      section={links.fridge()}
      refresh={[items, tab, { refetch: () => settlement.check(true) }]}
    >
      <SectionHeading
        page
        eyebrow="DOJO FRIDGE · 自販機"
        title="Tap the button, grab your drink"
        description="Honor system: hit the price button under what you take and it lands on your tab — settle whenever with one Square checkout. (Walk-ins: piggy bank on the fridge.)"
      />
      <QueryView
        query={items}
        errorText="Could not load the drinks."
        loading={
          <Column style={{ minHeight: 480 }}>
            <LoadingState fill />
          </Column>
        }
      >
        {(shelf) => (
          <VendingMachine
            items={shelf.items ?? []}
            totalPence={tab.data && (tab.data.total_pence ?? 0)}
            busy={isBuying}
            onBuy={(drink) => {
              // Called before the purchase starts, and so whether or not that purchase works out.
              settlement.forgetSuccess();
              // Hands the result of `buy` back to the machine, which would otherwise have nothing
              // to wait for.
              return buy(drink);
            }}
          />
        )}
      </QueryView>
      <QueryView query={tab} errorText="Could not load your tab." plainError>
        {(shown) => (
          <>
            <TabCard tab={shown} shelf={items.data} settlement={settlement} />
            <SettledPayments payments={shown.history ?? []} />
          </>
        )}
      </QueryView>
    </DojoScreen>
  );
}
