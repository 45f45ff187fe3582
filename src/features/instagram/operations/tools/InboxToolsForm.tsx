/*
 * Edits the conversation starters and the persistent menu of the connected account as one form
 * with one save button. Stored tools come in as a prop, useForm holds what is typed, and ToolRows
 * hands back a whole new list for each change. On saving, profileOf trims the values and drops
 * incomplete rows, the result is sent as one profile, and the same result is written to the cache
 * of toolsQuery. Both lists travel together in each save, even if only one of them was edited.
 */
import { useQuery, useQueryClient } from "@tanstack/react-query";
import { changeCached } from "@/api/cache";
import { lookWhether } from "@/api/lostAnswers";
import { instagramApi } from "@/api/registry";
import { instagramStatusQuery } from "@/kit/channels/queries";
import { hasTaken } from "@/lib/isSame";
import { SERVICE_ORIGIN } from "@/settings";
import { SaveForm } from "@/shell/SaveForm";
import { newKey } from "@/shell/settle";
import { useForm } from "@/shell/useForm";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { Field } from "@/ui/Field";
import { Column } from "@/ui/Row";
import { Select } from "@/ui/Select";
import { fetchTools, toolsQuery } from "./queries";
import { type InboxTools, profileOf, toolsOf } from "./rules";
import { ToolRows } from "./ToolRows";

/**
 * The values are the two types that profileOf lets through. An option added here without a
 * matching branch there could be chosen, but would be left out of what is sent.
 */
const kinds = [
  { value: "postback", label: "Send an action" },
  { value: "web_url", label: "Open a web page" },
];

const failed = "Could not update Instagram inbox tools.";

/** The questions and the menu that customers find on Instagram. */
export function InboxToolsForm({ stored }: { stored: InboxTools }) {
  const client = useQueryClient();
  // The panel reads it. Edits of one account's menu would replace that of another one.
  const { data: status } = useQuery({ ...instagramStatusQuery, enabled: false });
  // Edits are tied to the username in item. The status query above is disabled, so it only reads
  // what the cache holds and follows its changes, without fetching anything itself. Both inputOf
  // and recover go through profileOf, so that values are compared in the shape in which they are
  // sent, where stray spaces and incomplete rows make no difference.
  const form = useForm<InboxTools, InboxTools>({
    name: "instagram-inbox-tools",
    item: status?.account?.username ?? "",
    stored,
    nowOrNever: true,
    present: fetchTools,
    inputOf: profileOf,
    async save(values) {
      const profile = profileOf(values);
      // Sends both lists at once. Leaving one out of the profile would be a different request from
      // the one that the form stands for.
      await instagramApi.saveMessagingProfile(profile);
      // Returns what was sent, not what was typed. With three questions of which the last is
      // blank, two come back, with their keys counted anew from "#0", and the blank row disappears
      // from the form.
      return toolsOf(profile);
    },
    // Used when it is unclear whether the save arrived: the tools are fetched again and compared
    // with the values that were to be saved.
    recover: ({ values }) => lookWhether(fetchTools, (now) => hasTaken(now, values, profileOf)),
    // Puts the saved tools straight into the cache that the workspace reads, so the stored prop
    // follows without another request.
    onSuccess: (tools) => changeCached(client, { queryKey: toolsQuery.queryKey }, () => tools),
    failureTitle: failed,
  });
  // Every edit below replaces one of these lists and names only that one, so the other keeps
  // counting as unedited. New rows need a _key of their own, since ToolRows uses it as the React
  // key. The button for another question goes away at four, but a longer stored list would still
  // show all its rows.
  const { starters, menu } = form.values;
  return (
    <>
      <Card
        title="Conversation starters"
        description="Up to four questions shown before a customer starts a mobile Instagram conversation."
      >
        <ToolRows
          noun="question"
          tools={starters}
          empty="No conversation starters configured."
          onChange={(next) => form.edit({ starters: next })}
        >
          {({ question, payload }, number, change) => (
            <>
              <Field
                label={`Question ${number}`}
                placeholder="Can I book the Dojo?"
                maxLength={80}
                value={question}
                onChangeText={(text) => change({ question: text })}
              />
              <Field
                label="Action payload"
                placeholder="BOOK_DOJO"
                maxLength={1_000}
                autoCapitalize="none"
                value={payload}
                onChangeText={(text) => change({ payload: text })}
              />
            </>
          )}
        </ToolRows>
        {starters.length < 4 && (
          <Button
            variant="secondary"
            icon="plus"
            label="Add question"
            onPress={() =>
              form.edit({ starters: [...starters, { _key: newKey(), question: "", payload: "" }] })
            }
          />
        )}
      </Card>
      <Card
        title="Persistent menu"
        description="Global actions customers can open inside Instagram. Postback actions reopen the normal 24-hour reply window."
      >
        <ToolRows
          noun="menu action"
          tools={menu}
          empty="No persistent-menu actions configured."
          onChange={(next) => form.edit({ menu: next })}
        >
          {({ type, title, payload, url }, number, change) => (
            <>
              <Select
                label={`Action ${number}`}
                options={kinds}
                value={type}
                onChange={(kind) => change({ type: kind })}
              />
              <Field
                label="Label"
                placeholder="Book a session"
                maxLength={30}
                value={title}
                onChangeText={(text) => change({ title: text })}
              />
              {type === "postback" ? (
                <Field
                  label="Action payload"
                  placeholder="BOOK_DOJO"
                  autoCapitalize="none"
                  value={payload}
                  onChangeText={(text) => change({ payload: text })}
                />
              ) : (
                <Field
                  label="Public URL"
                  placeholder={SERVICE_ORIGIN}
                  keyboardType="url"
                  autoCapitalize="none"
                  value={url}
                  onChangeText={(text) => change({ url: text })}
                />
              )}
            </>
          )}
        </ToolRows>
        <Column gap="s">
          <Button
            variant="secondary"
            icon="plus"
            label="Add menu action"
            onPress={() =>
              form.edit({
                menu: [
                  ...menu,
                  { _key: newKey(), type: "postback", title: "", payload: "", url: "" },
                ],
              })
            }
          />
          <SaveForm
            form={form}
            icon="checkmark.circle.fill"
            label="Save inbox tools"
            failed={failed}
            done="Instagram inbox tools updated."
          />
          {form.hasEdits && (
            <Button
              variant="text"
              label="Discard"
              accessibilityLabel="Discard changes to inbox tools"
              disabled={form.isSaving}
              onPress={() => form.leave(() => undefined)}
            />
          )}
        </Column>
      </Card>
    </>
  );
}
