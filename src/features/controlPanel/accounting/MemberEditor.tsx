/*
 * Renders the card in which a roster member is added or amended. The form handed in owns all the
 * state: `bind`, `choose` and `toggle` tie an input to one key of the draft, and `FormButtons`
 * gets the same form, so nothing is kept or saved here. A draft with an id is an existing member
 * and one without is a new one, which decides the title and the button's label.
 */
import { View } from "react-native";
import { EarlierEdits } from "@/shell/EarlierEdits";
import { Card } from "@/ui/Card";
import { DateField } from "@/ui/DateField";
import { Field } from "@/ui/Field";
import { Select } from "@/ui/Select";
import { SwitchRow } from "@/ui/SwitchRow";
import { FormButtons } from "./FormButtons";
import type { MemberDraft } from "./members";
import type { BookForm } from "./useBookForm";

/**
 * The values are stored in the draft's `payment_method`. `website` has a further effect: the
 * roster offers no "Record payment" for such a member.
 */
const routes = [
  { value: "bank_transfer", label: "Bank transfer" },
  { value: "website", label: "Website / Square" },
  { value: "other", label: "Other" },
];

export function MemberEditor({ form }: { form: BookForm<MemberDraft> }) {
  const { values, place, bind } = form;
  // These come from the draft, not from the saved member: the title changes while the name is
  // typed, and a name of spaces alone disables the save button.
  const { id, display_name, active } = values;
  return (
    <View ref={place}>
      <Card
        title={id ? `Membership settings · ${display_name}` : "Add accounting member"}
        description="Expected amount is used for reconciliation only; it does not change the website price. Matching Tavoro usernames are linked automatically."
      >
        {form.isEarlier && <EarlierEdits form={form} />}
        <Field label="Display name" autoCapitalize="words" {...bind("display_name")} />
        <Select label="Payment route" options={routes} {...form.choose("payment_method")} />
        <Field
          label="Expected each month (£)"
          placeholder="Leave blank if unknown"
          keyboardType="decimal-pad"
          {...bind("expected_amount")}
        />
        <Field label="Due day (1–28)" keyboardType="number-pad" {...bind("due_day")} />
        <DateField
          calendar
          label="Started on"
          placeholder="YYYY-MM-DD (optional)"
          {...bind("started_on")}
        />
        <DateField
          calendar
          label="Ended on"
          placeholder="YYYY-MM-DD (optional)"
          {...bind("ended_on")}
        />
        <Field multiline label="Roster note" {...bind("note")} />
        <SwitchRow
          label={active ? "Included in monthly reconciliation" : "Inactive member"}
          {...form.toggle("active")}
        />
        <FormButtons
          form={form}
          label={id ? "Save member" : "Add member"}
          disabled={!display_name.trim()}
        />
      </Card>
    </View>
  );
}
