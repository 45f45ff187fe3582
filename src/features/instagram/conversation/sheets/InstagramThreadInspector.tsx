/*
 * Shows and edits the team's own record of one conversation: state, owner, priority, linked
 * member, snooze, tags and notes. One desk is made here from the thread and its notes and is
 * handed to the member, tag and note sections, so they share its updates. The controls keep no
 * copy of their values but show what the thread says and send a change through update. The desk's
 * feedback appears in a single notice above the scrolling part.
 */
import { useQuery } from "@tanstack/react-query";
import { ScrollView, StyleSheet, View } from "react-native";
import { isSameId } from "@/api/address";
import { authorName } from "@/kit/people/authorName";
import { recordsIn } from "@/lib/records";
import { useAuth } from "@/shell/session";
import { BottomSheet } from "@/ui/BottomSheet";
import { Button } from "@/ui/Button";
import { SectionHeading } from "@/ui/Card";
import { FieldPair } from "@/ui/FieldPair";
import { Column, Row } from "@/ui/Row";
import { Segments } from "@/ui/Segments";
import { Select } from "@/ui/Select";
import { space } from "@/ui/scale";
import { Notice } from "@/ui/states";
import { Txt } from "@/ui/Txt";
import type { InstagramConversation } from "../queries";
import { LinkedMember } from "./LinkedMember";
import { PrivateNotes } from "./PrivateNotes";
import { snoozeUntil } from "./rules";
import { TagsEditor } from "./TagsEditor";
import { operatorsQuery, useDesk } from "./useDesk";

/**
 * Held as const so that the values also serve as the type for the state below. A value added here
 * widens that type as well.
 */
const states = [
  { value: "open", label: "Open" },
  { value: "pending", label: "Pending" },
  { value: "resolved", label: "Resolved" },
] as const;

const priorities = [
  { value: "low", label: "Low" },
  { value: "normal", label: "Normal" },
  { value: "high", label: "High" },
  { value: "urgent", label: "Urgent" },
] as const;

/**
 * Stands for no owner inside the Select, whose options have string values. It is turned into null
 * before it is sent, and a missing owner is turned into it for display.
 */
const nobody = "unassigned";

type InstagramThreadInspectorProps = { detail: InstagramConversation; onClose: () => void };

/** What the administrators keep about a conversation, for each other. A whole sheet, mounted while it is open. */
export function InstagramThreadInspector({ detail, onClose }: InstagramThreadInspectorProps) {
  // The thread comes from the parent on each render, so a change shows here once the parent passes
  // a newer detail.
  const { thread } = detail;
  const { user } = useAuth();
  // Empty until the operators have loaded, and also if they can't be loaded. The owner list then
  // offers nothing but Unassigned.
  const operators = useQuery(operatorsQuery).data ?? [];
  const notes = recordsIn(detail.notes);
  // Has to be the only desk in this sheet: a section that made its own would report to feedback
  // that the notice here doesn't show.
  const desk = useDesk(thread, notes);
  const { update, feedback } = desk;
  // May be missing, which the Select shows as Unassigned. The button for taking the conversation
  // over is left out when this is already the signed-in user.
  const owner = thread.assigned_admin;
  // The cast checks nothing at run time. A status that is not among the three above would reach
  // Segments as it is and match none of its options.
  const state = thread.workflow_status as (typeof states)[number]["value"];
  // Ids become strings to serve as option values: 7 is offered as "7", and the current owner's id
  // is converted the same way so that the two match. A choice made in the list therefore sends the
  // string, while the button sends user.id as it stands.
  const owners = operators.map(({ id, username }) => ({
    value: String(id),
    label: authorName(username, "admin"),
  }));
  // The sheet's own scrolling is off because the content brings a ScrollView, which keeps the
  // notice in sight above it. Choosing the current state again still sends it. Clearing a snooze
  // also sets the state to open, and both go in one update so that they can't arrive separately.
  return (
    <BottomSheet
      visible
      onClose={onClose}
      motion="slide"
      dim={0.68}
      maxHeight="88%"
      eyebrow="TEAM DESK"
      title="Conversation details"
      closeLabel="Close conversation details"
      backdropLabel="Close conversation details"
      scroll={false}
    >
      {feedback && (
        <View style={styles.feedback}>
          <Notice
            stay
            tone={desk.hasFailed ? "error" : "success"}
            text={feedback}
            onDismiss={desk.clearFeedback}
          />
        </View>
      )}
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <Column gap="m">
          <SectionHeading title="State" />
          <Segments
            options={states}
            value={state}
            onChange={(workflow_status) => update({ workflow_status })}
            onAgain={() => update({ workflow_status: state })}
          />
          <FieldPair>
            <Select
              label="Owner"
              options={[{ value: nobody, label: "Unassigned" }, ...owners]}
              value={owner ? String(owner.id) : nobody}
              onChange={(id) => update({ assigned_admin_user_id: id === nobody ? null : id })}
            />
            <Select
              label="Priority"
              options={priorities}
              value={thread.priority as (typeof priorities)[number]["value"]}
              onChange={(priority) => update({ priority })}
            />
          </FieldPair>
          {user && !isSameId(owner?.id, user.id) && (
            <Row>
              <Button
                small
                variant="secondary"
                icon="person.crop.circle.badge.checkmark"
                label="Assign to me"
                onPress={() => update({ assigned_admin_user_id: user.id })}
              />
            </Row>
          )}
        </Column>
        <LinkedMember
          // Whoever was looked for is no longer asked for.
          key={`${thread.id}:${thread.linked_user?.id ?? "unlinked"}`}
          thread={thread}
          desk={desk}
        />
        <Column gap="m">
          <SectionHeading
            title="Snooze"
            right={
              !!thread.is_snoozed && (
                <Txt kind="eyebrow" color="accent">
                  SNOOZED
                </Txt>
              )
            }
          />
          <Row gap="s" wrap>
            <Button
              small
              variant="quiet"
              icon="clock.fill"
              label="1 hour"
              onPress={() => update({ snoozed_until: snoozeUntil("hour") })}
            />
            <Button
              small
              variant="quiet"
              icon="moon.fill"
              label="Tomorrow 9am"
              onPress={() => update({ snoozed_until: snoozeUntil("tomorrow") })}
            />
            {thread.snoozed_until && (
              <Button
                small
                variant="quiet"
                icon="xmark"
                label="Clear"
                onPress={() => update({ snoozed_until: "", workflow_status: "open" })}
              />
            )}
          </Row>
        </Column>
        <TagsEditor tags={thread.tags ?? []} desk={desk} />
        <PrivateNotes notes={notes} desk={desk} />
      </ScrollView>
    </BottomSheet>
  );
}

/**
 * The notice stands outside the ScrollView and so needs side padding of its own, equal to that of
 * the content, to line up with it.
 */
const styles = StyleSheet.create({
  feedback: { paddingHorizontal: space.l, paddingBottom: space.m },
  content: { paddingHorizontal: space.l, paddingBottom: space.m, gap: space.xl },
});
