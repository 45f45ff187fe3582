/*
 * Lets an admin create, edit and delete achievement series, and opens the tiers of the one chosen
 * from the list. One editor serves new and old series and shares its writes, and so its banner,
 * with deletion; tiers have writes of their own. The choice is held by id and follows what
 * happens: a saved series is chosen, a deleted one is let go. Before and after a write, series are
 * compared by their trimmed fields, as these are what is sent.
 */
import { isSameId } from "@/api/address";
import type { AchievementSeries } from "@/api/records/adminAchievements";
import { adminApi } from "@/api/registry";
import { AdminDataRow } from "@/kit/admin/AdminDataRow";
import { AdminEmpty } from "@/kit/admin/AdminEmpty";
import { AdminFeedback } from "@/kit/admin/AdminFeedback";
import { confirmAdmin } from "@/kit/admin/confirmAdmin";
import { EditorButtons } from "@/kit/admin/EditorButtons";
import { EditorHeading } from "@/kit/admin/EditorHeading";
import { RefreshButton } from "@/kit/admin/RefreshButton";
import { RowActions } from "@/kit/admin/RowActions";
import { useAdminWrites } from "@/kit/admin/useAdminWrites";
import { useChosenRecord } from "@/kit/admin/useChosenRecord";
import { useRecordEditor } from "@/kit/admin/useRecordEditor";
import { hasTaken } from "@/lib/isSame";
import { Card, SectionHeading } from "@/ui/Card";
import { Field } from "@/ui/Field";
import { QueryView } from "@/ui/QueryView";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Column } from "@/ui/Row";
import { usePageQuery } from "@/ui/usePageQuery";
import { achievementKey, checkSeries, type SeriesValues, seriesValues } from "./forms";
import { fetchSeries, seriesQuery } from "./queries";
import { TiersCard } from "./TiersCard";

const api = adminApi.achievements;

/**
 * Used both for sending and for comparing, so blanks at the ends never count as a change. The key
 * isn't among these fields, which is why `recover` compares it separately and `createSeries` gets
 * it added.
 */
const trimmed = ({ name, description }: SeriesValues) => ({
  name: name.trim(),
  description: description.trim(),
});

/** The badges that players earn: series, their tiers, and who has them. */
export function AchievementsAdminPanel() {
  // `data` is undefined until the first answer. `all` is for the count, while the hooks below get
  // `query.data` itself and can tell "not loaded" from "no series".
  const query = usePageQuery(seriesQuery);
  const all = query.data ?? [];
  const [selected, select] = useChosenRecord("achievement-series", query.data);
  // Shared by the editor and by deletion, so the banner under the form tells of whichever came
  // last.
  const writes = useAdminWrites("achievements");
  // Their banner is a screen or two below, and stays if a colleague has deleted the series.
  const tierWrites = useAdminWrites("achievement-tiers");
  // `fetchSeries` is given besides the query, so that a series can be read anew rather than taken
  // from the list on screen.
  const editor = useRecordEditor({
    name: "admin-achievement-series",
    writes,
    records: {
      list: query.data,
      query: seriesQuery,
      read: fetchSeries,
      fieldsOf: trimmed,
    },
    valuesOf: seriesValues,
    check: checkSeries,
    // `series` is the one being edited and is absent for a new one. The key is sent at creation
    // only: an update goes by the id and carries just name and description, in line with the key
    // field being hidden while editing.
    save: (values, series) =>
      series
        ? api.updateSeries(series.id, trimmed(values))
        : api.createSeries({ key: values.key, ...trimmed(values) }),
    // No two series have the same key.
    recover: (values) => async () =>
      (await fetchSeries()).find(
        (series) => series.key === values.key && hasTaken(seriesValues(series), values, trimmed),
      ),
    done: (series) => `Achievement series ${series ? "updated" : "created"}.`,
    failed: "Could not save this series.",
    // Whoever has chosen another one meanwhile may be writing a tier for it.
    onSaved(answer) {
      // An answer without an id leaves the choice alone. Otherwise `selected` is compared with the
      // choice as it is now: if series 3 was chosen and now it is 5, then 5 stays; if it is still
      // 3, or nothing was chosen, the saved series is taken.
      const id = answer?.id;
      if (id) select((now) => (selected && !isSameId(now, selected.id) ? now : id));
    },
  });
  const { busy } = editor;

  // Asks before anything is sent, since the awards players already have are deleted too. The key
  // stands in where a series has no name.
  const remove = async (series: AchievementSeries) => {
    const { id, name, key } = series;
    if (
      !(await confirmAdmin(
        "Delete achievement series",
        `Delete “${name || key}”, all its tiers, and existing awards?`,
      ))
    )
      return;
    // Its tiers go with it.
    const tell = (each: AchievementSeries) => [seriesValues(each), each.tiers?.length];
    // `tell` describes a series by its values and its number of tiers, so one that had three tiers
    // when the question was asked and has four now no longer looks the same. The choice is cleared
    // only if it is still the deleted series: another one chosen while the request ran stays open.
    writes.run(
      {
        ...editor.remove(series, api.deleteSeries, tell),
        done: "Achievement series deleted.",
        failed: "Could not delete this series.",
      },
      () => select((now) => (isSameId(now, id) ? "" : now)),
    );
  };

  // The key on `TiersCard` builds it anew for each series, so nothing it holds passes from one
  // series to the next. With no series chosen there is no such card, and the banner of the tier
  // writes is shown by itself: its last message outlives the series it was about.
  return (
    <Column gap="l">
      <Card>
        <EditorHeading editor={editor} spoken={`Edit ${editor.item?.name || editor.item?.key}`}>
          <SectionHeading
            title={`${editor.item ? "Edit" : "Create"} achievement series`}
            description="A series groups ordered badge tiers around one measurable activity."
          />
        </EditorHeading>
        {!editor.item && (
          <Field
            label="Unique key"
            placeholder="pumps_received"
            autoCapitalize="none"
            maxLength={64}
            {...editor.bind("key", achievementKey)}
          />
        )}
        <Field label="Display name" maxLength={80} {...editor.bind("name")} />
        <Field label="Description" maxLength={300} {...editor.bind("description")} />
        <EditorButtons noun="series" verb="Create" editor={editor} />
        <AdminFeedback {...writes.banner} />
      </Card>
      <Card
        title="Achievement series"
        description={query.data && `${all.length} configured`}
        right={<RefreshButton query={query} />}
      >
        <QueryView
          query={query}
          errorText="Could not load achievements."
          empty={<AdminEmpty>No achievement series configured.</AdminEmpty>}
        >
          {(list) => (
            <Column>
              {list.map((series) => (
                <QuietBoundary key={series.id}>
                  <AdminDataRow
                    stackActions
                    title={series.name || series.key}
                    detail={series.description}
                    meta={`${series.key} • ${series.tiers?.length ?? 0} tiers`}
                    selected={series === selected}
                    onPress={() => {
                      // The tier banner still speaks of the series chosen before. It has to be
                      // emptied here, as `tierWrites` belongs to the panel and isn't renewed along
                      // with the card.
                      tierWrites.tell({});
                      select(series.id);
                    }}
                    actions={
                      <RowActions
                        name={series.name || series.key}
                        busy={busy}
                        onEdit={() => editor.open(series)}
                        onDelete={() => remove(series)}
                      />
                    }
                  />
                </QuietBoundary>
              ))}
            </Column>
          )}
        </QueryView>
      </Card>
      {selected ? (
        <TiersCard key={selected.id} series={selected} writes={tierWrites} />
      ) : (
        <AdminFeedback {...tierWrites.banner} />
      )}
    </Column>
  );
}
