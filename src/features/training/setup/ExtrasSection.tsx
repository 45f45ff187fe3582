/*
 * Collects the settings around the plan: game ids that play on hard judge, the reminder with its
 * hour, and the weight. Simple fields are merged into the form by patch. The game ids come from a
 * query of their own and are compared with the marked ones as text, both for showing and for
 * toggling.
 */
import type { Id } from "@/api/address";
import { isRefusal } from "@/api/client";
import { gameIdsQuery } from "@/kit/scoreSite/gameIds";
import { tellApart } from "@/lib/labels";
import { deviceTimezone } from "@/lib/time/days";
import { Card } from "@/ui/Card";
import { Field } from "@/ui/Field";
import { LoadFailure } from "@/ui/QueryView";
import { SwitchRow } from "@/ui/SwitchRow";
import { Txt } from "@/ui/Txt";
import { usePageQuery } from "@/ui/usePageQuery";
import { ChipChoice } from "./ChipChoice";
import { REMINDER_HOURS } from "./options";
import type { PlanSetupForm } from "./setupForm";
import type { ChangeForm } from "./usePlanSetup";

type ExtrasSectionProps = Pick<
  PlanSetupForm,
  "hjGameNos" | "reminders" | "reminderHour" | "weight"
> & { change: ChangeForm };

export function ExtrasSection(props: ExtrasSectionProps) {
  const { hjGameNos, reminders, reminderHour, weight, change } = props;
  // Replaces whole top-level fields, which is enough for the plain values here; the list of game
  // ids needs its former content and calls change itself.
  const patch = (part: Partial<PlanSetupForm>) => change((form) => ({ ...form, ...part }));
  return (
    <Card eyebrow="6 · EXTRAS" title="Hard judge, reminders, calories">
      <HardJudgeIds marked={hjGameNos} change={change} />
      <SwitchRow
        label="Session reminder"
        hint="A push each morning with the session for the day, and a digest on Sunday evening."
        on={reminders}
        onChange={(on) => patch({ reminders: on })}
      />
      {reminders && (
        <ChipChoice
          options={REMINDER_HOURS}
          chosen={reminderHour}
          onPress={(hour) => patch({ reminderHour: hour })}
        />
      )}
      <Field
        label="WEIGHT (KG) · FOR CALORIE ESTIMATES"
        placeholder="70"
        keyboardType="decimal-pad"
        value={weight}
        onChangeText={(text) => patch({ weight: text })}
      />
      <Txt kind="small" color="textMuted">
        Apple Watch workouts replace the estimate whenever one covers the session. Timezone:{" "}
        {deviceTimezone()}.
      </Txt>
    </Card>
  );
}

/** Compared as text: some answers of the service hold numbers. */
const isSame = (one: Id) => (other: Id) => String(other) === String(one);

/**
 * With "12" marked, a press on 12 takes it out instead of adding it a second time. A new id is
 * appended just as it was given, without a change of type.
 */
const toggleGameNo = (marked: readonly Id[], gameNo: Id) =>
  marked.some(isSame(gameNo))
    ? marked.filter((other) => !isSame(gameNo)(other))
    : [...marked, gameNo];

/** The score site doesn't tell hard judge, so players say which of their game ids plays on it. */
function HardJudgeIds({ marked, change }: { marked: readonly Id[]; change: ChangeForm }) {
  // Without retries, a refusal or a failure shows at once.
  const query = usePageQuery({ ...gameIdsQuery, retry: false });
  // Whoever has linked no login is refused, and has no game ids.
  if (!query.data && !isRefusal(query.error)) {
    return <LoadFailure query={query} text="Could not load your game IDs." />;
  }
  // A refused query has no data and ends up here with an empty list, which leads to the hint about
  // linking an id. A single id leads there too.
  const gameIds = query.data?.game_ids ?? [];
  if (gameIds.length < 2) {
    return (
      <Txt kind="small" color="textMuted">
        PIUGAME does not record hard judge. Link an HJ alt game ID in Account and it will show up
        here.
      </Txt>
    );
  }
  // Both callbacks fall back to game_no, so an id without a name or hashtag still has a text.
  const labelOf = tellApart(
    gameIds,
    ({ name, game_no }) => String(name ?? game_no),
    ({ hashtag, game_no }) => String(hashtag ?? game_no),
  );
  // The chosen values are taken from gameIds, not from marked, because ChipChoice compares
  // strictly and would miss 12 against "12". Marked ids that the query doesn't list stay in the
  // form when another one is toggled.
  return (
    <ChipChoice
      label="GAME IDS THAT PLAY HARD JUDGE"
      hint="Plays synced from these IDs count as HJ."
      options={gameIds.map((gameId) => ({ value: gameId.game_no, label: labelOf(gameId) }))}
      chosen={gameIds.map(({ game_no }) => game_no).filter((no) => marked.some(isSame(no)))}
      onPress={(gameNo) =>
        change((form) => ({ ...form, hjGameNos: toggleGameNo(form.hjGameNos, gameNo) }))
      }
    />
  );
}
