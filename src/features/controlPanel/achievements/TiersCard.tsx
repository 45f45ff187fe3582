/*
 * Draws the tiers of one achievement series below a form that adds a tier or edits the one opened
 * from its row. The editor from useTierEditor holds the form and prepares the job for a deletion,
 * while `writes` runs the jobs and supplies the banner. The rows are read straight from
 * `series.tiers`, so a change appears when the parent passes a newer series. The editor's `busy`
 * goes to the evaluate button and to the actions of the rows alike.
 */
import type { AchievementSeries, AdminAchievementTier } from "@/api/records/adminAchievements";
import { adminApi } from "@/api/registry";
import { AdminDataRow } from "@/kit/admin/AdminDataRow";
import { AdminEmpty } from "@/kit/admin/AdminEmpty";
import { AdminFeedback } from "@/kit/admin/AdminFeedback";
import { AdminSubsection } from "@/kit/admin/AdminSubsection";
import { confirmAdmin } from "@/kit/admin/confirmAdmin";
import { EditorButtons } from "@/kit/admin/EditorButtons";
import { EditorHeading } from "@/kit/admin/EditorHeading";
import { RowActions } from "@/kit/admin/RowActions";
import { Thumbnail } from "@/kit/admin/Thumbnail";
import type { AdminWrites } from "@/kit/admin/useAdminWrites";
import { ImageChoice } from "@/kit/photos/ImageChoice";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { Field } from "@/ui/Field";
import { FieldPair } from "@/ui/FieldPair";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Column, Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { useTierEditor } from "./useTierEditor";

const api = adminApi.achievements;

/**
 * An empty name falls back just as a missing one does, because `||` is used. Row titles, the
 * delete question and the spoken edit heading all take their words from here.
 */
const nameOf = ({ name }: AdminAchievementTier) => name || "Unnamed tier";

type TiersCardProps = { series: AchievementSeries; writes: AdminWrites };

/** The tiers of the selected series. */
export function TiersCard({ series, writes }: TiersCardProps) {
  const editor = useTierEditor(series, writes);
  const { busy } = editor;
  // The default covers a series that comes without tiers, so the length check and the map below
  // can count on a list.
  const { id, tiers = [] } = series;
  const evaluate = () =>
    writes.run({
      // Evaluation addresses the series by its key, whereas tiers are saved and deleted under its
      // id.
      send: () => api.evaluate(series.key),
      // An answer without a count reads as zero: `awarded: 3` gives "3 new award(s) granted.", and
      // no answer at all gives "0 new award(s) granted."
      done: (answer) => `Evaluation complete. ${answer?.awarded ?? 0} new award(s) granted.`,
      failed: "Could not evaluate this series.",
    });
  // Awards go with the tier, so nothing is sent before the question is confirmed; a refusal ends
  // here without a message.
  const remove = async (tier: AdminAchievementTier) => {
    if (
      !(await confirmAdmin(
        "Delete achievement tier",
        `Delete “${nameOf(tier)}” and remove its existing awards?`,
      ))
    )
      return;
    // The texts follow the spread, so they win over texts the editor's job might bring. The editor
    // calls back with the value that deleteTier needs beside the series id.
    writes.run({
      ...editor.remove(tier, (each) => api.deleteTier(id, each)),
      done: "Achievement tier deleted.",
      failed: "Could not delete this tier.",
    });
  };

  // `editor.item` is the tier being edited and is empty while one is added. It switches the
  // heading and asks for a badge only in the second case, in line with checkTier. In the rows,
  // `??` replaces a missing threshold by a dash but leaves a 0 visible.
  return (
    <Card
      title={`${series.name || series.key} tiers`}
      description="Thresholds are evaluated against the series metric and awarded in order."
    >
      <Row>
        <Button
          small
          variant="secondary"
          icon="arrow.triangle.2.circlepath"
          label="Evaluate now"
          busy={busy}
          onPress={evaluate}
        />
      </Row>
      <AdminFeedback {...writes.banner} />
      <AdminSubsection>
        <EditorHeading editor={editor} spoken={`Edit ${editor.item && nameOf(editor.item)}`}>
          <Txt kind="eyebrow" color="textMuted" role="heading">
            {editor.item ? "EDIT TIER" : "ADD TIER"}
          </Txt>
        </EditorHeading>
        <FieldPair>
          <Field label="Tier name" maxLength={64} {...editor.bind("name")} />
          <Field label="Threshold" keyboardType="number-pad" {...editor.bind("threshold")} />
        </FieldPair>
        <Field label="Description" maxLength={200} {...editor.bind("description")} />
        <ImageChoice
          label="Choose tier badge"
          required={!editor.item}
          {...editor.choose("image")}
        />
        <EditorButtons noun="tier" verb="Create" editor={editor} />
      </AdminSubsection>
      <Column>
        {tiers.length ? (
          tiers.map((tier) => (
            <QuietBoundary key={tier.id}>
              <AdminDataRow
                stackActions
                leading={<Thumbnail image={tier.image} width={50} height={50} missing="No image" />}
                title={nameOf(tier)}
                detail={tier.description}
                meta={`Threshold ${tier.threshold ?? "—"} • ${tier.award_count ?? 0} awarded`}
                actions={
                  <RowActions
                    name={nameOf(tier)}
                    busy={busy}
                    onEdit={() => editor.open(tier)}
                    onDelete={() => remove(tier)}
                  />
                }
              />
            </QuietBoundary>
          ))
        ) : (
          <AdminEmpty>No tiers in this series.</AdminEmpty>
        )}
      </Column>
    </Card>
  );
}
