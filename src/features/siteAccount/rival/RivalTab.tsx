/*
 * Shows the player's rival settings on PIUGAME and lets them switch the feature, register a rival
 * found by search, or remove one. useSiteRecord supplies both the record and the way to change it.
 * A press opens a confirmation, the confirmed action calls site.change, and the answer replaces
 * the whole record and leaves a notice. While a change runs, changing disables the switch, the
 * rival card and the search. A failed search is told in the same banner, through site.tell.
 */
import { isSameId } from "@/api/address";
import type { PiugameRival, PiugameRivalState } from "@/api/records/siteAccount";
import { piugameAccountApi } from "@/api/registry";
import { errorText } from "@/lib/errors";
import { confirmAction } from "@/ui/dialogs";
import { PageScroll } from "@/ui/PageScroll";
import { RefreshFailure } from "@/ui/QueryView";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Column } from "@/ui/Row";
import { Section } from "@/ui/Section";
import { Txt } from "@/ui/Txt";
import { NoticeBanner } from "../NoticeBanner";
import { RecordView } from "../RecordView";
import { readRival } from "../records";
import { SyncedChip } from "../SyncedChip";
import { type SiteRecord, useSiteRecord } from "../siteRecord";
import { useListPadding } from "../useListPadding";
import { PlayerCard } from "./PlayerCard";
import { RivalCard } from "./RivalCard";
import { RivalSearch } from "./RivalSearch";
import { RivalSwitch } from "./RivalSwitch";
import { useRivalSearch } from "./useRivalSearch";

/**
 * In useSiteRecord the name is part of the cache key and also picks the open tab's notice and the
 * change counter, so it must differ from the names of the other tabs. The query counts a read as
 * fresh for one minute.
 */
const record: SiteRecord<PiugameRivalState> = {
  name: "rival",
  staleTime: 60_000,
  read: piugameAccountApi.rival,
  clean: readRival,
};

const loadError = "Could not read your rival settings.";

export function RivalTab() {
  const site = useSiteRecord(record);
  const { query, notice, changing } = site;
  const search = useRivalSearch((error) =>
    site.tell({ text: errorText(error, "Search failed."), isError: true }),
  );
  const padding = useListPadding();

  // isOn is the state before the press, so the request carries its opposite. Both directions share
  // one send and differ in the dialog alone, since switching off costs the player their rival
  // list.
  function toggle(isOn: boolean) {
    const send = () =>
      site.change({
        send: () => piugameAccountApi.setRivalEnabled(!isOn),
        // Decides after a lost answer, on a record read anew, whether the change went through.
        // With isOn true, an enabled of false gives false !== true, so it is done. A null counts
        // as off.
        isDone: ({ enabled }) => !!enabled !== isOn,
        // Worded from the returned record rather than from isOn, so the notice tells the state
        // that the site reports.
        outcome: ({ enabled }) => `Rival feature ${enabled ? "enabled" : "disabled"} on PIUGAME.`,
        errorText: "PIUGAME did not change the setting.",
      });
    if (isOn) {
      confirmAction(
        "Disable the rival feature?",
        "PIUGAME deletes your rival list when the feature is off.",
        send,
        { confirmLabel: "Disable", destructive: true },
      );
    } else {
      confirmAction("Enable the rival feature?", "You can then register one rival.", send, {
        confirmLabel: "Enable",
      });
    }
  }

  const remove = ({ no, name }: PiugameRival) =>
    confirmAction(
      `Remove ${name || "this player"} as rival?`,
      "You can register someone else afterwards.",
      () =>
        site.change({
          send: () => piugameAccountApi.deleteRival(no),
          // There is one rival at most, so a record without any is proof enough, and no number has
          // to be compared.
          isDone: ({ rival }) => !rival,
          outcome: () => "Rival removed on PIUGAME.",
          errorText: "PIUGAME did not remove the rival.",
        }),
      { confirmLabel: "Remove", destructive: true },
    );

  // The switch is left out while enabled is null or undefined, because its state is then unknown;
  // false still draws it, as off. A registered_me that is undefined becomes an empty list.
  return (
    <RecordView query={query} errorText={loadError} loading="reading your rival">
      {({ enabled, rival, registered_me = [], synced_at }) => (
        <PageScroll {...padding}>
          <Column gap="l">
            <RefreshFailure query={query} errorText={loadError} />
            {enabled !== null && enabled !== undefined && (
              <RivalSwitch
                isOn={!!enabled}
                disabled={changing}
                onToggle={() => toggle(!!enabled)}
              />
            )}
            <SyncedChip at={synced_at} refreshing={site.refreshing} onRefresh={site.refresh} />
            <NoticeBanner notice={notice} onDismiss={site.dismiss} />
            <Section title="YOUR RIVAL">
              {rival ? (
                <RivalCard rival={rival} disabled={changing} onRemove={() => remove(rival)} />
              ) : (
                <Txt color="textMuted">
                  No rival registered. Search a game ID below — PIUGAME allows one.
                </Txt>
              )}
            </Section>
            <RivalSearch
              search={search}
              disabled={changing}
              onChoose={({ no, game_id, game_id_code }) =>
                confirmAction(
                  `Set ${game_id || "this player"} as your rival?`,
                  `Their scores will show beside yours in game.${
                    rival
                      ? ` This replaces ${rival.name || "your rival"} — PIUGAME allows one rival.`
                      : ""
                  }`,
                  () =>
                    site.change({
                      // Replacing a rival takes this one request too, with no deletion sent before
                      // it. To tell whether it worked, name and code are compared together: a
                      // rival of the same name with another code does not count.
                      send: () => piugameAccountApi.registerRival(no ?? ""),
                      // A rival's number is not the one they have as a player.
                      isDone: (now) =>
                        now.rival?.name === game_id &&
                        isSameId(now.rival?.game_id_code, game_id_code),
                      // The search is cleared on success alone, so the results are still there for
                      // another try after a failure.
                      outcome: (now) => `${now.rival?.name || "Rival"} is now your PIUGAME rival.`,
                      errorText: "PIUGAME did not register the rival.",
                      onSuccess: search.clear,
                    }),
                  { confirmLabel: "Set rival" },
                )
              }
            />
            <Section title="PLAYERS WHO SET YOU AS THEIR RIVAL">
              {registered_me.length ? (
                registered_me.map((player, place) => (
                  <QuietBoundary key={String(player.no ?? place)}>
                    <PlayerCard player={player} since={player.registered_at} />
                  </QuietBoundary>
                ))
              ) : (
                <Txt color="textMuted">Nobody yet.</Txt>
              )}
            </Section>
          </Column>
        </PageScroll>
      )}
    </RecordView>
  );
}
