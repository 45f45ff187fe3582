import { isSame } from "@/lib/isSame";

export const mapFields = <Result>(fields: object, by: (value: never, field: string) => Result) =>
  Object.fromEntries(
    Object.entries(fields).map(([field, value]) => [field, by(value as never, field)]),
  );

/** A thing as an edit began on it, as it is in the form, as it was last sent, and as it was found at the service. */
type Sides<Value = unknown> = { was: Value; now: Value; sent: Value; found: Value };
type Compare = (a: unknown, b: unknown) => boolean;

const inEach = <Side, Part>(
  { was, now, sent, found }: Sides<Side>,
  part: (side: Side) => Part,
) => ({
  was: part(was),
  now: part(now),
  sent: part(sent),
  found: part(found),
});

/**
 * A record of a list that people edit together. Its `_key` stays with it wherever it stands: the service's name for it, or
 * "#" and its place where it has none.
 */
type Named = { readonly _key: string; readonly [field: string]: unknown };

/** For a record that is new in its list. */
export const newKey = () => `new ${Math.random()}`;

const isNamed = (value: unknown): value is Named => !!(value as Named | undefined)?._key;
const areLists = (sides: Sides): sides is Sides<readonly Named[]> =>
  Object.values(sides).every((list) => Array.isArray(list) && list.every(isNamed));

/**
 * What is to stand in place of what was `found`: of all that two people may have changed, what is untouched here stays as
 * it is. Where both have changed the same, it is `overtake`n.
 */
export function settle(sides: Sides, isAlike: Compare, overtake: () => void): unknown {
  const { was, now, sent, found } = sides;
  if (isSame(was, now) && isSame(was, sent)) return found;
  if (areLists(sides)) return settleList(sides, isAlike, overtake);
  if ([was, now, sent].some((known) => isAlike(known, found))) return now;
  if (isNamed(now) && isNamed(found)) {
    return mapFields({ ...found, ...now }, (_, field) =>
      settle(
        inEach(sides as Sides<Named | undefined>, (side) => side?.[field]),
        (a, b) => isAlike({ ...found, [field]: a }, { ...found, [field]: b }),
        overtake,
      ),
    );
  }
  overtake();
  return now;
}

const namesIn = (list: readonly Named[]) => list.map(({ _key }) => _key);

/** Each record is settled by itself. Those that are new here come last. */
function settleList(sides: Sides<readonly Named[]>, isAlike: Compare, overtake: () => void) {
  const { was, now, sent, found } = sides;
  const own = [...was, ...now, ...sent];
  const added = found.filter(({ _key }) => !namesIn(own).includes(_key));
  const lists = inEach(sides, (list) =>
    list.map((each) => {
      if (namesIn(found).includes(each._key)) return each;
      // The service names new ones by itself, perhaps while somebody types in them.
      const forms = own.filter(({ _key }) => _key === each._key);
      const stored = added.find((other) => forms.some((form) => isAlike([form], [other])));
      return stored ? { ...each, _key: stored._key } : each;
    }),
  );
  const order = inEach(lists, (list) =>
    namesIn(list).filter((name) =>
      Object.values(lists).every((other) => namesIn(other).includes(name)),
    ),
  );
  const isOwnOrder =
    isSame(namesIn(found), namesIn(lists.was)) || settle(order, isSame, overtake) !== order.found;
  const all = isOwnOrder ? [...lists.now, ...found] : [...found, ...lists.now];
  return [...new Set(namesIn(all))].flatMap(
    (name) =>
      settle(
        inEach(lists, (list) => list.find(({ _key }) => _key === name)),
        (a, b) => isAlike(a ? [a] : [], b ? [b] : []),
        overtake,
      ) ?? [],
  );
}
