/*
 * Draws the form for one manual ledger entry, new or existing. The values live in the form passed
 * in: bind and choose connect the fields to it, and edit changes several values at once. Category,
 * direction and funding decide which fields appear. Saving stays disabled until canRecord accepts
 * the values, and for a membership also while the chosen member is listed in books.outdated.
 */
import { View } from "react-native";
import { EarlierEdits } from "@/shell/EarlierEdits";
import { Card } from "@/ui/Card";
import { DateField } from "@/ui/DateField";
import { Field } from "@/ui/Field";
import { FieldFrame } from "@/ui/FieldFrame";
import { Segments } from "@/ui/Segments";
import { Select } from "@/ui/Select";
import { canRecord, type Direction, type EntryDraft, isOwnerFunded, movementOf } from "./entries";
import { FormButtons } from "./FormButtons";
import { namesAmong } from "./members";
import type { Books } from "./queries";
import type { BookForm } from "./useBookForm";

/**
 * The values double as keys into books.options, where each direction has its own categories.
 */
const movements = [
  { value: "income", label: "Income" },
  { value: "expense", label: "Expense" },
] as const;

/**
 * The caller owns the form, so closing this card doesn't by itself decide what becomes of the
 * draft.
 */
type EntryEditorProps = { form: BookForm<EntryDraft>; books: Books };

/** Books what no other part of the service knows of: bank transfers, bills, what an owner has paid. */
export function EntryEditor({ form, books }: EntryEditorProps) {
  // The form gets the card's outer view through place, as a ref.
  const { values, edit, place, bind, choose } = form;
  // An id means an existing entry is being amended, which changes the title and the button's
  // label. The reimbursement status has its own onChange, placed after the spread of choose so
  // that it wins. It empties reimbursed_on for any status but "reimbursed": going from
  // "reimbursed" to "owed" hides the date field, and a date left behind would otherwise stay in
  // the values unseen.
  const { id, direction, category, reimbursement_status } = values;
  const { options } = books;
  // Built from all members, while the select offers only active ones. The options carry the id as
  // a string, so member_id is text, and it is as text that it is looked up in books.outdated.
  const nameOf = namesAmong(books.members);
  const isExpense = direction === "expense";
  // Who has just paid would pay once more.
  const isOutdated = category === "membership" && books.outdated.includes(values.member_id);
  // Goes through movementOf instead of setting the direction alone, because the category list
  // depends on the direction and an old category may not be in the new list. Tapping the current
  // direction again runs the same change.
  const move = (next: Direction) => edit(movementOf(books, next));
  return (
    <View ref={place}>
      <Card
        title={id ? "Amend manual ledger entry" : "Record money movement"}
        description="Amounts are stored in pence. Automated website, fridge and shop records cannot be edited here."
      >
        {form.isEarlier && <EarlierEdits form={form} />}
        <FieldFrame label="Movement">
          <Segments
            look="accent"
            options={movements}
            value={direction}
            onChange={move}
            onAgain={() => move(direction)}
          />
        </FieldFrame>
        <Field
          label="Amount (£)"
          placeholder="0.00"
          keyboardType="decimal-pad"
          {...bind("amount")}
        />
        <DateField calendar label="Transaction date" {...bind("occurred_on")} />
        <Select label="Category" options={options[direction]} {...choose("category")} />
        <Select label="Payment method" options={options.methods} {...choose("payment_method")} />
        <Select
          label={isExpense ? "Paid from" : "Paid into"}
          options={options.accounts}
          {...choose("funding_account")}
        />
        {category === "membership" && (
          <>
            <Select
              label="Member"
              options={books.members
                .filter(({ active }) => active)
                .map((member) => ({ value: String(member.id), label: nameOf(member) }))}
              {...choose("member_id")}
            />
            <Field
              label="Membership month"
              placeholder="YYYY-MM"
              autoCapitalize="none"
              {...bind("period_month")}
            />
          </>
        )}
        <Field
          label="Description"
          placeholder="What was this payment for?"
          {...bind("description")}
        />
        <Field
          label={isExpense ? "Supplier / payee" : "Paid by / customer"}
          placeholder="Name or business"
          autoCapitalize="words"
          {...bind("counterparty")}
        />
        <Field
          label="Reference"
          placeholder="Bank or invoice reference"
          {...bind("external_reference")}
        />
        {isOwnerFunded(values) && (
          <>
            <Field
              label="Owner who paid"
              placeholder="Alex or another owner"
              autoCapitalize="words"
              {...bind("paid_by_name")}
            />
            <Select
              label="Reimbursement"
              options={options.reimbursements.filter(({ value }) => value !== "not_applicable")}
              {...choose("reimbursement_status")}
              onChange={(status) =>
                edit({
                  reimbursement_status: status,
                  ...(status !== "reimbursed" && { reimbursed_on: "" }),
                })
              }
            />
            {reimbursement_status === "reimbursed" && (
              <DateField calendar label="Reimbursed on" {...bind("reimbursed_on")} />
            )}
          </>
        )}
        <Field
          multiline
          label="Internal note"
          placeholder="Optional context for the owners"
          {...bind("note")}
        />
        <FormButtons
          form={form}
          label={id ? "Save amendment" : "Record entry"}
          disabled={!canRecord(values) || isOutdated}
        />
      </Card>
    </View>
  );
}
