import { isSame } from "@/lib/isSame";
import { mapFields } from "@/lib/mapFields";

/** A thing as an edit began on it, as it is in the form, as it was last sent, and as it was found at the service. */
type Sides<Value = unknown> = { was: Value; now: Value; sent: Value; found: Value };
type Compare = (a: unknown, b: unknown) => boolean;

const inEach = <Side, Part>(sides: Sides<Side>, part: (side: Side) => Part) =>
  mapFields(sides, part) as Sides<Part>;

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
  const isList = (side: unknown) => Array.isArray(side) && side.every(isNamed);
  if (!Object.values(sides).every(isList)) return false;
  const { found, ...own } = inEach(sides as Sides<readonly Named[]>, namesIn);
  const known = Object.values(own);
  // Places tell records apart only while nobody adds one or takes one out.
  const isPlace = (name: string) =>
    name.startsWith("#") && known.some((list) => list.includes(name));
  return !found.some(isPlace) || known.every((list) => isSame(list, found));
}

/**
 * What is to stand in place of what was `found`, as two people may have changed the same thing. What nobody has touched here
 * stays as it was found. Where both have changed the same, it is `overtake`n, and the form tells so.
 *
 * A field: somebody opens a form with the price 10. They type 12 and save, but no answer comes. They type 13 and save again.
 * So it `was` 10, it is 13 `now`, and 12 was `sent`. If 10 or 12 is found, nobody else has been there, and 13 is to stand
 * there. If 11 is found, a colleague has changed the price: 13 would undo that.
 *
 * A list: it `was` Ann and Ben. Somebody takes Ben out and adds Cat, while a colleague gives Ann another number and adds Dan.
 * Found are Ann, Ben and Dan. Each of them is settled by itself, like a field: Ann keeps her new number, Ben goes, and Dan
 * and Cat are both there. Had the colleague changed Ben's number, he would be overtaken.
 */
export function settle(sides: Sides, isAlike: Compare, overtake: () => void): unknown {
  const { was, now, sent, found } = sides;
  const isBack = isSame(was, now);
  if (isBack && isSame(was, sent)) return found;
  if (areLists(sides)) return settleList(sides, isAlike, overtake);
  if (isNamed(now) && isNamed(found)) {
    // One that is new here may have arrived: it goes on from there.
    const records: Sides<Named | undefined> = { was: was ?? sent, now, sent, found } as never;
    return mapFields({ ...found, ...now }, (_, field) =>
      settle(
        inEach(records, (record) => record?.[field]),
        (a, b) => isAlike({ ...found, [field]: a }, { ...found, [field]: b }),
        overtake,
      ),
    );
  }
  if (isBack && !isAlike(sent, found)) return found;
  if (![was, now, sent].some((known) => isAlike(known, found))) overtake();
  return now;
}

/** Each record is settled by itself. Those that are new here come last, unless nobody else has changed the order. */
function settleList(sides: Sides<readonly Named[]>, isAlike: Compare, overtake: () => void) {
  const { found } = sides;
  const own = [...sides.was, ...sides.now, ...sides.sent];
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
  const { was, now, sent } = lists;
  const order = inEach(lists, (list) =>
    namesIn(list).filter((name) => [now, sent, found].every((other) => find(other, name))),
  );
  const isOwnOrder =
    [was, sent].some((list) => isSame(namesIn(found), namesIn(list))) ||
    settle(order, isSame, overtake) !== order.found;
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
