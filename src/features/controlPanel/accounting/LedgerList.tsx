/*
 * Lists ledger entries with a rule above each row, or a notice when there are none. The presence
 * of actions decides the form of a row: with them it gains a line of details and, unless the entry
 * is read-only, buttons to edit and void. The buttons only report the entry to the caller, who
 * does the work.
 */
import { Fragment } from "react";
import { StyleSheet } from "react-native";
import type { Id } from "@/api/address";
import type { LedgerEntry } from "@/api/records/accounting";
import { AdminEmpty } from "@/kit/admin/AdminEmpty";
import { writtenDay } from "@/lib/time/dates";
import { IconButton } from "@/ui/IconButton";
import { InTurn } from "@/ui/InTurn";
import { Column, Row } from "@/ui/Row";
import { Rule } from "@/ui/Rule";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import type { Theme } from "@/ui/themes";
import { Badge } from "./Badge";
import { ledgerMeta, sourceLabel } from "./entries";
import { signedMoney } from "./money";

/**
 * The callbacks get the whole entry, but the lock is asked for by id.
 */
type Actions = {
  onEdit: (entry: LedgerEntry) => void;
  onVoid: (entry: LedgerEntry) => void;
  isLocked: (id?: Id) => boolean;
};

type LedgerListProps = {
  entries: readonly LedgerEntry[];
  /** Without them each row is short. */
  actions?: Actions;
};

/** Movements of money. */
export function LedgerList({ entries, actions }: LedgerListProps) {
  // The notice speaks of a view because the caller may have filtered the entries.
  if (!entries.length) return <AdminEmpty>No ledger entries match this view.</AdminEmpty>;
  return (
    <Column>
      <InTurn>
        {entries.map((entry) => (
          <Fragment key={entry.id}>
            <Rule />
            <LedgerRow entry={entry} actions={actions} />
          </Fragment>
        ))}
      </InTurn>
    </Column>
  );
}

/**
 * Directions missing here, such as "expense", get "dangerBg" in the row. The key type allows
 * undefined, so an entry without a direction can be looked up too.
 */
const grounds = new Map<string | undefined, keyof Theme>([
  ["income", "accentTint"],
  ["funding", "accentTint"],
  ["transfer", "surfaceMuted"],
]);

/**
 * The date falls back in steps: the written day, then the raw text if writtenDay gives nothing,
 * then a dash if that is empty. A read-only entry is marked "SOURCE RECORD" even when actions are
 * given; a manual one without them is marked "MANUAL".
 */
function LedgerRow({ entry, actions }: { entry: LedgerEntry; actions?: Actions }) {
  // The default of 0 keeps the negation below from giving NaN when the amount is undefined.
  const { direction, amount_pence = 0, read_only, category_label } = entry;
  // Also names the entry in the labels of the edit and void buttons, so they are told apart even
  // without their icons.
  const description = entry.description || "No description";
  // Any other direction, a transfer included, is shown as money out: 2500 pence is passed on as
  // -2500, in the "danger" colour.
  const isIn = direction === "income" || direction === "funding";
  // Asked with source_id, not with the entry.id that serves as the row's key. Without actions it
  // is undefined, but then no buttons are drawn.
  const isLocked = actions?.isLocked(entry.source_id);
  return (
    <Column gap="xs" style={styles.row}>
      <Row gap="m" align="baseline">
        <Column fill>
          <Txt kind="caption" color="textDim">
            {`${writtenDay(entry.occurred_on) ?? (entry.occurred_on || "—")} · ${sourceLabel(entry.source)}`}
          </Txt>
        </Column>
        <Txt weight="700" color={isIn ? "accent" : "danger"} tabular>
          {signedMoney(isIn ? amount_pence : -amount_pence)}
        </Txt>
      </Row>
      <Txt kind="label" numberOfLines={2}>
        {description}
      </Txt>
      {actions && (
        <Txt kind="small" color="textMuted" numberOfLines={2}>
          {ledgerMeta(entry)}
        </Txt>
      )}
      <Row gap="m">
        <Column fill gap="xs" align="flex-start">
          {!!category_label && (
            <Badge ground={grounds.get(direction) ?? "dangerBg"}>{category_label}</Badge>
          )}
          {entry.reimbursement_status === "owed" && (
            <Txt kind="caption" weight="800" color="gold">
              REIMBURSEMENT OWED
            </Txt>
          )}
        </Column>
        {actions && !read_only ? (
          <Row>
            <IconButton
              icon="pencil"
              size={20}
              label={`Edit ${description}`}
              color="textMuted"
              disabled={isLocked}
              onPress={() => actions.onEdit(entry)}
            />
            <IconButton
              icon="trash"
              size={20}
              label={`Void ${description}`}
              color="danger"
              disabled={isLocked}
              onPress={() => actions.onVoid(entry)}
            />
          </Row>
        ) : (
          <Txt kind="caption" color="textDim">
            {read_only ? "SOURCE RECORD" : "MANUAL"}
          </Txt>
        )}
      </Row>
    </Column>
  );
}

const styles = StyleSheet.create({ row: { paddingVertical: space.m } });
