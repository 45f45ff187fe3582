import { isSame } from "@/lib/isSame";

export const mapFields = <Result>(fields: object, by: (value: never, field: string) => Result) =>
  Object.fromEntries(
    Object.entries(fields).map(([field, value]) => [field, by(value as never, field)]),
  );

/** A thing as an edit began on it, as it is in the form, as it was last sent, and as it was found at the service. */
type Sides<Value = unknown> = readonly [was: Value, now: Value, sent: Value, found: Value];
type Compare = (a: unknown, b: unknown) => boolean;

const inEach = <Side, Part>(sides: Sides<Side>, part: (side: Side) => Part) =>
  sides.map(part) as unknown as Sides<Part>;

/**
 * A record of a list that people edit together. Its `_key` is the service's name for it, which stays with it wherever it
 * stands, or "#" and its place where it has none.
 */
type Named = { readonly _key: string; readonly [field: string]: unknown };

/** For a record that is new in its list. */
export const newKey = () => `new ${Math.random()}`;

const isNamed = (value: unknown): value is Named => !!(value as Named | undefined)?._key;
const namesIn = (list: readonly Named[]) => list.map(({ _key }) => _key);
const find = (list: readonly Named[], name: string) => list.find(({ _key }) => _key === name);

function areLists(sides: Sides): sides is Sides<readonly Named[]> {
  if (!sides.every((list) => Array.isArray(list) && list.every(isNamed))) return false;
  const [names, ...others] = inEach(sides as Sides<readonly Named[]>, namesIn);
  // Places tell records apart only while nobody adds one or takes one out.
  return others[2][0] !== "#0" || others.every((other) => isSame(names, other));
}

/**
 * What is to stand in place of what was `found`: of all that two people may have changed, what is untouched here stays as
 * it is. Where both have changed the same, it is `overtake`n.
 */
export function settle(sides: Sides, isAlike: Compare, overtake: () => void): unknown {
  const [was, now, sent, found] = sides;
  if (isSame(was, now) && (isSame(was, sent) || !isAlike(sent, found))) return found;
  if (areLists(sides)) return settleList(sides, isAlike, overtake);
  if (isNamed(now) && isNamed(found)) {
    // One that is new here may have arrived: it goes on from there.
    const records = [was ?? sent, now, sent, found] as Sides<Named | undefined>;
    return mapFields({ ...found, ...now }, (_, field) =>
      settle(
        inEach(records, (record) => record?.[field]),
        (a, b) => isAlike({ ...found, [field]: a }, { ...found, [field]: b }),
        overtake,
      ),
    );
  }
  if (![was, now, sent].some((known) => isAlike(known, found))) overtake();
  return now;
}

/** Each record is settled by itself. Those that are new here come last, unless nobody else has changed the order. */
function settleList(sides: Sides<readonly Named[]>, isAlike: Compare, overtake: () => void) {
  const found = sides[3];
  const own = sides.slice(0, 3).flat();
  const added = found.filter(({ _key }) => !find(own, _key));
  const lists = inEach(sides, (list) =>
    list.map((each) => {
      if (find(found, each._key)) return each;
      // The service names new ones by itself, perhaps while somebody types in them.
      const forms = own.filter(({ _key }) => _key === each._key);
      const stored = added.find((other) => forms.some((form) => isAlike([form], [other])));
      return stored ? { ...each, _key: stored._key } : each;
    }),
  );
  const [was, now, sent] = lists;
  const order = inEach(lists, (list) =>
    namesIn(list).filter((name) => [now, sent, found].every((other) => find(other, name))),
  );
  const isOwnOrder =
    [was, sent].some((list) => isSame(namesIn(found), namesIn(list))) ||
    settle(order, isSame, overtake) !== order[3];
  const all = isOwnOrder ? [...now, ...found] : [...found, ...now];
  return [...new Set(namesIn(all))].flatMap(
    (name) =>
      settle(
        inEach(lists, (list) => find(list, name)),
        (a, b) => isAlike(a ? [a] : [], b ? [b] : []),
        overtake,
      ) ?? [],
  );
}
