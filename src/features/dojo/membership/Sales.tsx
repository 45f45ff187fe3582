/*
 * Splits the plans into day passes and memberships and offers each group that isn't empty. A press
 * doesn't buy here: it hands a plan id, with a day or a cadence, to the page's onBuy. The buttons
 * share one condition, that payments are set up and no purchase is under way. The day is this
 * component's own state, and it decides which pass is on offer.
 */
import { useState } from "react";
import { ActivityIndicator } from "react-native";
import type { VenueAccessPlan } from "@/api/records/venueAccess";
import { VENUE_SLUG } from "@/kit/venue/venue";
import { formatDate } from "@/lib/time/dates";
import { todayKey } from "@/lib/time/days";
import { LoadFailure } from "@/ui/QueryView";
import { Column } from "@/ui/Row";
import { Section } from "@/ui/Section";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { useDay } from "@/ui/useDay";
import { usePageQuery } from "@/ui/usePageQuery";
import { DayBookingsNotice } from "../bookings/DayBookingsNotice";
import {
  getCadenceCycleSuffix,
  getCadenceIntervalLabel,
  getMonthlyCadenceOptions,
} from "./cadences";
import { DayChips } from "./DayChips";
import { PlanButton } from "./PlanButton";
import { dayPassType } from "./passDays";
import { type Purchase, paymentsConfiguredQuery } from "./queries";

type SalesProps = {
  plans: readonly VenueAccessPlan[];
  isBuying: boolean;
  onBuy: (purchase: Purchase) => void;
  /** Another day was chosen for a pass. */
  onChangeDay: () => void;
};

/** The day passes and memberships that a member can buy. */
export function Sales({ plans, isBuying, onBuy, onChangeDay }: SalesProps) {
  const { theme } = useTheme();
  const configured = usePageQuery(paymentsConfiguredQuery);
  // Compares with true, so the buttons stay off while the answer is loading, after a failure and
  // when it is false. The text about missing configuration waits for an actual false.
  const sale = { disabled: isBuying || configured.data !== true, onBuy };
  // A plan without a type, or with any other, lands in neither list and isn't shown.
  const dayPasses = plans.filter(({ plan_type }) => plan_type?.startsWith("day_pass_"));
  const memberships = plans.filter(({ plan_type }) => plan_type === "monthly");
  return (
    <>
      {dayPasses.length > 0 && (
        <DayPasses plans={dayPasses} {...sale} isBuying={isBuying} onChangeDay={onChangeDay} />
      )}
      {memberships.length > 0 && <Memberships plans={memberships} {...sale} />}
      <LoadFailure query={configured} text="Could not check whether payments are possible." />
      {configured.data === false && (
        <Txt color="danger">Payment processing is not yet configured.</Txt>
      )}
      {isBuying && <ActivityIndicator color={theme.spinner} />}
    </>
  );
}

type OnSaleProps = Pick<SalesProps, "plans" | "onBuy"> & { disabled: boolean };

type DayPassesProps = OnSaleProps & Pick<SalesProps, "isBuying" | "onChangeDay">;

function DayPasses({ plans, isBuying, disabled, onBuy, onChangeDay }: DayPassesProps) {
  const today = useDay();
  const [picked, setPicked] = useState(today);
  // A page left open past midnight may hold a day that is over. Picked on the 1st and drawn on the
  // 2nd, it falls back to the 2nd; a future choice stays. The comparison needs day keys whose text
  // order is their date order.
  const hasPassed = picked < today;
  const day = hasPassed ? today : picked;
  // The type of pass follows from the day, so another choice can swap the offer or leave none,
  // which the text below then says.
  const offered = plans.filter(({ plan_type }) => plan_type === dayPassType(day));
  // Telling the page lets it drop an error about the day chosen before.
  const choose = (chosen: string) => {
    setPicked(chosen);
    onChangeDay();
  };
  // Reads the clock again at the press, since `day` dates from the last render. A row drawn on the
  // 1st and pressed on the 2nd moves the choice to the 2nd and buys nothing; the member has to
  // press again and so sees the new date first.
  const buy = ({ id }: VenueAccessPlan) => {
    // Midnight has passed since the row was drawn.
    if (day < todayKey()) setPicked(todayKey());
    else onBuy({ planId: id, day });
  };
  return (
    <Section title="BUY A DAY PASS">
      <Column gap="m">
        <Column rests={isBuying}>
          <DayChips today={today} chosen={day} onChoose={choose} />
        </Column>
        <DayBookingsNotice venueSlug={VENUE_SLUG} day={day} />
        {offered.map((plan) => (
          <PlanButton
            key={plan.id}
            title={plan.name}
            subtitle={`Access on ${formatDate(day)}`}
            price={plan.price_amount}
            discounted={plan.discounted_amount}
            discountPercent={plan.discount_percent}
            currency={plan.currency || "gbp"}
            disabled={disabled}
            onPress={() => buy(plan)}
          />
        ))}
        {!offered.length && (
          <Txt color="textMuted">
            No day pass is on sale for {formatDate(day)}. Try another date.
          </Txt>
        )}
      </Column>
    </Section>
  );
}

/**
 * One heading for each plan and one button for each way to pay. The base price is the member's
 * rate, not the plan's list price, so a struck-through amount is that rate before the discount. A
 * service message takes the place of the rate label, which otherwise appears only if the member is
 * eligible. The purchase names a cadence and no day.
 */
const Memberships = ({ plans, disabled, onBuy }: OnSaleProps) => (
  <Section title="MEMBERSHIPS">
    <Column gap="l">
      {plans.map((plan) => (
        <Column key={plan.id} gap="s">
          <Txt kind="heading" role="heading">
            {plan.name}
          </Txt>
          {getMonthlyCadenceOptions(plan).map((option) => (
            <PlanButton
              key={option.key}
              title={option.label}
              subtitle={
                getCadenceIntervalLabel(option) +
                (option.is_recurring ? " · renews automatically" : "")
              }
              rateLabel={
                option.service_stripe?.message || (option.rate_eligible ? option.rate_label : "")
              }
              price={option.rate_amount ?? 0}
              discounted={option.discounted_amount}
              discountPercent={option.discount_percent}
              currency={option.currency}
              suffix={getCadenceCycleSuffix(option)}
              disabled={disabled}
              onPress={() => onBuy({ planId: plan.id, cadence: option.key })}
            />
          ))}
        </Column>
      ))}
    </Column>
  </Section>
);
