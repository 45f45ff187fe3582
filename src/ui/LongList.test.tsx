/*
 * Checks the long list where its rows and its data could fall out of step: when React abandons a
 * render with more rows, and when a removed row still reports its layout. Both tests mount the
 * same page and drive its state from outside through setters that it hands out while rendering.
 */
import { act, render, screen } from "@testing-library/react-native";
import { startTransition, use, useState } from "react";
import { Text } from "react-native";
import { wait } from "@/lib/wait";
import { LongList } from "./LongList";

/**
 * It never settles, so a component that reads it with `use` stays suspended.
 */
const never = new Promise<void>(() => {});

/** Keeps React from finishing whatever it is part of. */
function Unfinished() {
  use(never);
  return null;
}

/**
 * Every item handed to `renderItem`; an `undefined` in it means a row was drawn for an index
 * beyond the data.
 */
const drawn: unknown[] = [];
/**
 * Assigned when `Page` renders, so a test must render it before calling either.
 */
let show: (songs: string[]) => void;
let type: (letters: string) => void;

function Page() {
  const [songs, setSongs] = useState(["Dawn", "Lantern"]);
  const [typed, setTyped] = useState("");
  show = setSongs;
  type = setTyped;
  const renderItem = ({ item }: { item: string }) => {
    drawn.push(item);
    return <Text>{item}</Text>;
  };
  return (
    <>
      <LongList data={songs} extraData={typed} renderItem={renderItem} />
      {songs.length > 2 && <Unfinished />}
    </>
  );
}

test("no row without its data when React gives up a longer list half way", async () => {
  await render(<Page />);
  // The list counts its rows once they have been painted.
  await act(() => wait(100));
  // The third song brings in `Unfinished`, so this transition suspends and the two old rows stay
  // on screen.
  await act(async () => startTransition(() => show(["Dawn", "Lantern", "Tide"])));
  // An urgent update renders the page again while the longer list is still pending.
  await act(async () => type("a"));
  expect(drawn).not.toContain(undefined);
});

test("a row may tell its size after it has gone", async () => {
  await render(<Page />);
  await act(() => wait(100));
  // Taken while the row is still mounted, to be called after it has gone.
  const { onLayout } = screen.getByText("Lantern").parent?.props ?? {};
  await act(async () => show(["Dawn"]));
  expect(screen.queryByText("Lantern")).toBeNull();
  const layout = { x: 0, y: 0, width: 100, height: 300 };
  await act(async () => onLayout({ nativeEvent: { layout } }));
  expect(screen.getByText("Dawn")).toBeOnTheScreen();
});
