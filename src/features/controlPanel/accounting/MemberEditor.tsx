import { View } from "react-native";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { Field } from "@/ui/Field";
import { Row } from "@/ui/Row";
import { Select } from "@/ui/Select";
import { SwitchRow } from "@/ui/SwitchRow";
import type { MemberDraft } from "./members";
import type { BookForm } from "./useBookForm";

const routes = [
  { value: "bank_transfer", label: "Bank transfer" },
  { value: "website", label: "Website / Square" },
  { value: "other", label: "Other" },
];

export function MemberEditor({ form }: { form: BookForm<MemberDraft> }) {
  const { values, place, bind, isLocked } = form;
  const { id, display_name, active } = values;
  const field = (name: Parameters<typeof bind>[0]) => ({ ...bind(name), editable: !isLocked });
  return (
    <View ref={place}>
      <Card
        title={id ? `Membership settings · ${display_name}` : "Add accounting member"}
        description="Expected amount is used for reconciliation only; it does not change the website price. Matching Tavoro usernames are linked automatically."
      >
        <Field label="Display name" {...field("display_name")} />
        <Select
          label="Payment route"
          options={routes}
          disabled={isLocked}
          {...form.choose("payment_method")}
        />
        <Field
          label="Expected each month (£)"
          placeholder="Leave blank if unknown"
          keyboardType="decimal-pad"
          {...field("expected_amount")}
        />
        <Field label="Due day (1–28)" keyboardType="number-pad" {...field("due_day")} />
        <Field
          label="Started on"
          placeholder="YYYY-MM-DD (optional)"
          autoCapitalize="none"
          {...field("started_on")}
        />
        <Field
          label="Ended on"
          placeholder="YYYY-MM-DD (optional)"
          autoCapitalize="none"
          {...field("ended_on")}
        />
        <Field multiline label="Roster note" {...field("note")} />
        <SwitchRow
          label={active ? "Included in monthly reconciliation" : "Inactive member"}
          disabled={isLocked}
          {...form.toggle("active")}
        />
        <Row wrap gap="s" justify="flex-end">
          <Button
            variant="secondary"
            label="Cancel"
            disabled={form.isSaving}
            onPress={form.cancel}
          />
          <Button
            icon="checkmark"
            label={id ? "Save member" : "Add member"}
            disabled={!display_name.trim()}
            busy={form.isSaving}
            onPress={form.submit}
          />
        </Row>
      </Card>
    </View>
  );
}
