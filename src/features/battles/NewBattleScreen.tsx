/*
 * Collects what a new 1v1 battle needs, creates it and moves on to its page. Two seats, the rules
 * and the visibility live in local state, and a target slot says which seat the player search
 * fills. Creating doesn't navigate by itself: it stores the new battle's path, and a focus effect
 * replaces this page with it. The starting level is no part of the created battle but travels in
 * that path.
 */
import { useFocusEffect, useLocalSearchParams } from "expo-router";
import { useCallback, useState } from "react";
import { StyleSheet, View } from "react-native";
import { Felt } from "@/kit/cards/Felt";
import { SectionRule } from "@/kit/cards/SectionRule";
import { clampLevel } from "@/kit/contests/levels";
import { FoundPlayer } from "@/kit/people/FoundPlayer";
import { PlayerFinder } from "@/kit/people/PlayerFinder";
import { errorText } from "@/lib/errors";
import { links } from "@/shell/links";
import { replacePath } from "@/shell/openPath";
import { Screen } from "@/shell/Screen";
import { useAuth } from "@/shell/session";
import { Button } from "@/ui/Button";
import { SectionHeading } from "@/ui/Card";
import { Column, Row } from "@/ui/Row";
import { space } from "@/ui/scale";
import { Notice } from "@/ui/states";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { BattleVisibility } from "./BattleVisibility";
import { playModeOf } from "./playModes";
import { type Player, useCreateBattle } from "./queries";
import { BattleRules } from "./setup/BattleRules";
import { isSame, playerMeta, setupOf } from "./setup/newBattle";
import { Seat } from "./setup/Seat";

/**
 * Both come from the address as text, or not at all, so they pass through playModeOf and
 * clampLevel before they are used.
 */
type Params = { initial_level?: string; initial_mode?: string };
type Slot = 1 | 2;

/** Seats two players. Whoever opens the battle hosts it, playing or not. */
export function NewBattleScreen() {
  const params = useLocalSearchParams<Params>();
  const { user } = useAuth();
  // The signed-in user takes the first seat but can be replaced there. This is read only on the
  // first render, so a later change of session doesn't touch the seats.
  const [seats, setSeats] = useState<Partial<Record<Slot, Player>>>({ 1: user ?? undefined });
  // Starts at the second seat, as the first is normally taken by the user.
  const [target, setTarget] = useState<Slot>(2);
  // Needed only to replace a seated player: while the target seat is empty, the search shows
  // whatever this says.
  const [isSearching, setIsSearching] = useState(false);
  const [search, setSearch] = useState("");
  // Read from the address once. After that the player's own choice counts, even if the parameters
  // change.
  const [mode, setMode] = useState(() => playModeOf(params.initial_mode));
  const [bestOf, setBestOf] = useState(3);
  const [level, setLevel] = useState(() => clampLevel(params.initial_level));
  const [isPublic, setIsPublic] = useState(false);
  const create = useCreateBattle();
  // The path of the created battle, empty until there is one. Setting it runs the effect below at
  // once if this page has the focus.
  const [room, setRoom] = useState<string>();

  // Under another page the form waits, and gives way on return: pressed again, it would open a second battle.
  useFocusEffect(useCallback(() => void (room && replacePath(room)), [room]));

  const { 1: one, 2: two } = seats;
  // Both seats must be taken, and by two different players. The double negations make this a plain
  // boolean and also let TypeScript know, in start, that both players are there.
  const isReady = !!one && !!two && !isSame(one, two);

  // Clears the old search text, so that a name typed for one seat doesn't filter the search for
  // the other.
  function lookFor(slot: Slot) {
    setTarget(slot);
    setSearch("");
    setIsSearching(true);
  }

  // Leaves the target as it is, so the seat filled last stays marked as active.
  function closeSearch() {
    setSearch("");
    setIsSearching(false);
  }

  function seat(player: Player) {
    setSeats({ ...seats, [target]: player });
    // After the first seat the search moves on to the second if that is still empty. Here two is
    // the value from before this update, which is right, as only seat 1 has changed. If both seats
    // are now filled, the search closes.
    if (target === 1 && !two) lookFor(2);
    else closeSearch();
  }

  function start() {
    // The button is disabled in this case as well. The check here also narrows both players for
    // setupOf.
    if (!isReady) return;
    create.write(setupOf(one, two, { mode, bestOf, isPublic }), ({ id }) =>
      setRoom(links.battle(id, { initial_level: level })),
    );
  }

  // The search shows while it is open or its seat is empty, and its Done button only when the seat
  // is filled, since closing it would have no effect before that. It is given the id from the
  // other seat as taken. Everything in the column rests while the battle is being created.
  return (
    <Screen title="Start 1v1">
      <Column gap="xl" rests={create.isPending}>
        <SectionHeading
          page
          title="Two players. One chart deck."
          description="You host the draw and record both scores from this device."
        />
        <Felt style={styles.table}>
          <SectionRule
            label="THE MATCHUP"
            right={isReady && !create.isPending ? "SET" : "INCOMPLETE"}
          />
          <Row gap="s" align="stretch">
            <Seat
              slot={1}
              player={one}
              active={target === 1}
              isSelf={isSame(one, user)}
              onPress={() => lookFor(1)}
            />
            <Versus />
            <Seat
              slot={2}
              player={two}
              active={target === 2}
              isSelf={isSame(two, user)}
              onPress={() => lookFor(2)}
            />
          </Row>
        </Felt>
        {(isSearching || !seats[target]) && (
          <PlayerFinder
            eager
            text={search}
            onChangeText={setSearch}
            placeholder={`Search for player ${target}`}
            taken={[seats[target === 1 ? 2 : 1]?.id]}
            nobody={(term) => `No available player matches “${term}”.`}
            beside={
              seats[target] && (
                <Button
                  variant="text"
                  label="Done"
                  accessibilityLabel="Close player search"
                  onPress={closeSearch}
                />
              )
            }
          >
            {(player) => (
              <FoundPlayer
                player={player}
                line={playerMeta(player) || "READY"}
                action="Seat"
                onPress={() => seat(player)}
              />
            )}
          </PlayerFinder>
        )}
        <BattleRules {...{ mode, setMode, bestOf, setBestOf, level, setLevel }} />
        <BattleVisibility isPublic={isPublic} onChange={setIsPublic} saving={create.isPending} />
        {create.error && <Notice text={errorText(create.error, "Could not start this battle.")} />}
        <Button
          large
          icon={isReady ? "person.2.fill" : undefined}
          label={isReady ? "Start battle" : "Choose both players"}
          disabled={!isReady}
          busy={create.isPending}
          onPress={start}
        />
      </Column>
    </Screen>
  );
}

/**
 * The same line element stands above and below the text. Both have flex 1, so they share the
 * height that is left and keep VS in the middle.
 */
function Versus() {
  const { theme } = useTheme();
  const line = <View style={[styles.line, { backgroundColor: theme.border }]} />;
  return (
    <Column gap="xs" align="center">
      {line}
      <Txt kind="label" weight="900" color="textDim">
        VS
      </Txt>
      {line}
    </Column>
  );
}

/**
 * The table's negative margin and its padding are equal, so the felt reaches further out on both
 * sides while its content stays in line with the rest.
 */
const styles = StyleSheet.create({
  table: {
    marginHorizontal: -space.l,
    paddingHorizontal: space.l,
    paddingVertical: space.xl,
    gap: space.l,
  },
  line: { flex: 1, width: StyleSheet.hairlineWidth },
});
