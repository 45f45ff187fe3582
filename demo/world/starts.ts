/** For how long worlds begin at the same time. More would show in texts such as "34m ago". */
const span = 15_000;

let latest = Number.NaN;

/** When a world starts that is asked for now. Tests create one after the other, which share what `fromStart` made. */
export function startAt(now: number) {
  const age = now - latest;
  if (!(age >= 0 && age < span)) latest = now;
  return latest;
}

/** What takes long to make up and is the same in all worlds with that start. Nothing may change it. */
export function fromStart<T>(create: (start: number) => T) {
  let known: { start: number; made: T } | undefined;
  return (start: number) => {
    if (known?.start !== start) known = { start, made: create(start) };
    return known.made;
  };
}
