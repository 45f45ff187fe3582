import { ApiError } from "@/api/client";
import { isSame, isSameStored } from "@/lib/isSame";
import { mapFields } from "@/lib/mapFields";
import { settle } from "./settle";

/** What is known of a field that has been edited. */
export type Edit<Value = unknown> = {
  /** What the edit began on, or what stood there at the last look. */
  was: Value;
  now: Value;
  /** What was last sent of it. The service may have it by now, whatever has been answered. */
  sent?: Value;
};

/** The fields of a form that have been edited. */
export type Edits<Values> = { readonly [Field in keyof Values]?: Edit<Values[Field]> };

const those = <Fields extends object>(
  fields: Fields,
  isIt: (value: never, field: keyof Fields) => boolean,
) =>
  Object.fromEntries(
    Object.entries(fields).filter(([field, value]) => isIt(value as never, field as keyof Fields)),
  ) as Partial<Fields>;

/** The fields of `values` that aren't as they were. */
export const changesFrom = <Values extends object>(before: Values, values: Partial<Values>) =>
  those(values, (value, field) => !isSame(before[field], value));

/** What stands in the edited fields. */
export const valuesIn = <Values>(edits: Edits<Values>) =>
  mapFields(edits, ({ now }: Edit) => now) as Partial<Values>;

/** Once `changes` are typed into a form over the `stored` record. */
export const withChanges = <Values extends object>(
  edits: Edits<Values>,
  stored: Values,
  changes: Partial<Values>,
) =>
  ({
    ...edits,
    ...mapFields(changes, (now, name) => {
      const field = name as keyof Values;
      return { was: stored[field], ...edits[field], now };
    }),
  }) as Edits<Values>;

/** What is sent for a form: "12" and "12.00" are the same. */
type InputOf<Values> = (values: Values) => unknown;

const asTyped = (values: unknown) => values;

/** What is to stand in an edited field over the `present` record. */
function settleField<Values extends object>(
  edit: Edit,
  field: keyof Values,
  present: Values,
  inputOf: InputOf<Values>,
  overtake = () => {},
) {
  const found: unknown = present[field];
  const inputFor = (value: unknown) => inputOf({ ...present, [field]: value });
  const isAlike = (a: unknown, b: unknown) => isSameStored(inputFor(a), inputFor(b));
  const { was, now, sent = now } = edit;
  return settle({ was, now, sent, found }, isAlike, overtake);
}

/** Without what is back where it began, or stored by now, unless something else was sent and may be there. */
export const stillEdited = <Values extends object>(
  edits: Edits<Values>,
  stored: Values,
  inputOf: InputOf<Values> = asTyped,
) =>
  those(edits, (edit: Edit, field) => {
    const { was, now, sent = now } = edit;
    const isStored = (value: unknown) => isSame(stored[field], value);
    if (isSame(sent, now)) return !(isSame(was, now) || isStored(now));
    return (
      !isSame(was, now) || isStored(now) || !isStored(settleField(edit, field, stored, inputOf))
    );
  });

/** Once `values` are on their way. */
export const withSent = <Values>(edits: Edits<Values>, values: Partial<Values>) =>
  mapFields(edits, (edit: Edit, field) =>
    field in values ? { ...edit, sent: values[field as keyof Values] } : edit,
  ) as Edits<Values>;

/** Once `values` are saved: what has been typed since goes on from there. */
export const typedSince = <Values>(edits: Edits<Values>, values: Values) =>
  mapFields(
    those(edits, ({ now }: Edit, field) => !isSame(values[field], now)),
    // What is back where it began is an edit now: something else is stored.
    (edit: Edit) => (isSame(edit.was, edit.now) ? { ...edit, was: edit.sent } : edit),
  ) as Edits<Values>;

/** The refusal of edits that would undo what somebody else has done. */
export class Overtaken extends ApiError {
  constructor() {
    super(409, {
      error:
        "The same has been changed meanwhile, so nothing was saved. Save again to put yours in its place.",
    });
  }
}

/**
 * The edits over the record as it is at `present`. They are overtaken where neither what an edit began on, nor the edit, nor
 * what was last sent of it stands there.
 */
export function overPresent<Values extends object>(
  edits: Edits<Values>,
  present: Values,
  inputOf: InputOf<Values> = asTyped,
) {
  let isOvertaken = false;
  const overtake = () => {
    isOvertaken = true;
  };
  const over = mapFields(edits, (edit: Edit, name) => {
    const field = name as keyof Values;
    const now = settleField(edit, field, present, inputOf, overtake);
    return { ...edit, was: present[field], now };
  }) as Edits<Values>;
  return { edits: over, isOvertaken };
}
