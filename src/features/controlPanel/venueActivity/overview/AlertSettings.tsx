/*
 * Lets the signed-in administrator switch venue alerts one by one, or all together. The two tables
 * of switches drive both the rows on screen and the fields that "Enable all" sends, so a new alert
 * is added in one place. Nothing is remembered here: every switch shows the stored value from its
 * group, and moves once a change has reached that.
 */
import { StyleSheet, View } from "react-native";
import { AdminSubsection } from "@/kit/admin/AdminSubsection";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { LoadFailure } from "@/ui/QueryView";
import { Row } from "@/ui/Row";
import { SwitchRow } from "@/ui/SwitchRow";
import { AlertFailure } from "../AlertFailure";
import type { AlertGroup, VenueAlerts } from "../alerts";

/**
 * The keys are field names of the stored record and are sent as they stand. Renaming one cuts its
 * switch off from its value.
 */
const floorSwitches = {
  notify_checkins: { label: "Check-ins", hint: "A member arrives at a machine" },
  notify_checkouts: { label: "Check-outs", hint: "A visit ends or is auto-closed" },
};

const accessSwitches = {
  notify_subscription_events: { label: "Membership changes" },
  notify_day_pass_purchases: { label: "Day-pass purchases" },
  notify_payments: { label: "Payments" },
};

/**
 * Turns a table of switches into a change: the two floor switches give notify_checkins and
 * notify_checkouts, both true.
 */
const allOn = (switches: object) =>
  Object.fromEntries(Object.keys(switches).map((name) => [name, true]));

/** Which of the venue's events the signed-in administrator is told of. */
export function AlertSettings({ alerts }: { alerts: VenueAlerts }) {
  const { floor, access } = alerts;
  // The buttons for all write to both groups, so they wait for both. A single switch waits for its
  // own group only.
  const isLocked = floor.isLocked || access.isLocked;
  return (
    <Card
      title="Your venue alerts"
      description="Choose which operational events should reach your Tavoro notifications."
    >
      <Row wrap gap="m">
        <Button
          small
          variant="secondary"
          label="Enable all"
          disabled={isLocked}
          onPress={() => {
            // Two separate writes: one may fail while the other is stored.
            floor.change(allOn(floorSwitches));
            // No switch shows subscribed, but "Mute all" turns it off, so it has to be turned on
            // again together with the alerts.
            access.change({ subscribed: true, ...allOn(accessSwitches) });
          }}
        />
        <Button
          small
          variant="text"
          label="Mute all"
          disabled={isLocked}
          onPress={() => {
            floor.change({ notify_checkins: false, notify_checkouts: false });
            access.change({ subscribed: false });
          }}
        />
      </Row>
      <AlertFailure alerts={alerts} />
      <Row wrap gap="l" align="flex-start">
        <Switches title="Floor" group={floor} switches={floorSwitches} />
        <Switches title="Access and money" group={access} switches={accessSwitches} />
      </Row>
    </Card>
  );
}

type SwitchesProps = {
  title: string;
  group: AlertGroup;
  /** By the names of what they change. */
  switches: Record<string, { label: string; hint?: string }>;
};

/**
 * Each switch sends just its own field, such as notify_payments set to true. Before the alerts are
 * loaded, or where a field is missing, it shows as off.
 */
const Switches = ({ title, group, switches }: SwitchesProps) => (
  <View style={styles.group}>
    <AdminSubsection title={title}>
      <LoadFailure query={group.query} text="Could not load these alerts." />
      {Object.entries(switches).map(([name, words]) => (
        <SwitchRow
          key={name}
          {...words}
          on={!!group.query.data?.[name]}
          disabled={group.isLocked}
          onChange={(on) => group.change({ [name]: on })}
        />
      ))}
    </AdminSubsection>
  </View>
);

/**
 * The groups stand side by side where there is room for 260 each, and otherwise one below the
 * other, filling the width.
 */
const styles = StyleSheet.create({ group: { flexGrow: 1, flexBasis: 260 } });
