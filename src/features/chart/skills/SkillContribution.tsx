/*
 * Takes the viewer through suggesting skills for a chart. The service's status decides what is
 * offered: the latest suggestion or an introduction, then a sign-in button, a button to suggest,
 * or neither. Pressing the latter opens the editor in its place, and sending from there writes
 * through `useSuggestSkills`, whose change to the cached status comes back here as new props.
 */
import { useState } from "react";
import { ActivityIndicator } from "react-native";
import type { SkillChip, SkillContributionStatus } from "@/api/records/songs";
import { errorText } from "@/lib/errors";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { useAuth } from "@/shell/session";
import { Button, type ButtonProps } from "@/ui/Button";
import { IconSymbol } from "@/ui/IconSymbol";
import { Row } from "@/ui/Row";
import { Rule } from "@/ui/Rule";
import { Notice } from "@/ui/states";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { useSuggestSkills } from "../queries";
import { SkillEditor } from "./SkillEditor";
import { SuggestionStatus } from "./SuggestionStatus";

/**
 * Spread over the button's default label and icon, by the status of the latest suggestion. With no
 * suggestion, or a status not listed here, the lookup gives undefined and the defaults stay.
 */
const invitations: Partial<Record<string, Pick<ButtonProps, "label" | "icon">>> = {
  approved: { label: "Suggest an update", icon: "plus" },
  rejected: { label: "Revise suggestion", icon: "pencil" },
};

type SkillContributionProps = {
  chartId: number;
  /**
   * Undefined until the query has data; the editor can't open before then, as it needs the skill
   * catalog.
   */
  status: SkillContributionStatus | undefined;
  loading: boolean;
  /**
   * The editor starts from these when the viewer has no earlier suggestion to start from.
   */
  shownSkills: readonly SkillChip[];
};

/** The viewer's latest suggestion for the chart, and the editor for the next one. */
export function SkillContribution(props: SkillContributionProps) {
  const { chartId, status, loading, shownSkills } = props;
  const { user } = useAuth();
  const { theme } = useTheme();
  const [editing, setEditing] = useState(false);
  const { write, isPending, error, forgetError } = useSuggestSkills(chartId);
  // Built once and shown in one place at a time: inside the editor while it is open, otherwise at
  // the end of the section.
  const failure = error && <Notice text={errorText(error, "Could not send this suggestion.")} />;
  // Opening and cancelling both drop the last error, so an old failure doesn't greet the next
  // attempt.
  const openEditor = (open: boolean) => {
    forgetError();
    setEditing(open);
  };
  const latest = status?.latest_suggestion;
  // While the status is loading the answer is undefined, which the strict comparison takes as no.
  // After a suggestion is sent the cached flag turns false, so the button doesn't return when the
  // editor closes.
  const maySubmit = !!user && status?.eligibility.viewer_can_submit === true;
  return (
    <>
      <Rule />
      <Row gap="xs">
        <IconSymbol name="sparkles" size={16} color="accent" />
        <Txt kind="label" color="accent" style={{ flex: 1 }}>
          Phoenix 2 chart
        </Txt>
        {loading && <ActivityIndicator size="small" color={theme.spinner} />}
      </Row>
      {latest ? (
        <SuggestionStatus suggestion={latest} />
      ) : (
        <Txt kind="small" color="textMuted">
          Know this chart? Pick the full set of skills it tests. Suggestions only go public after an
          admin approves them.
        </Txt>
      )}
      {!user && !loading && (
        <>
          <Txt kind="small" color="textMuted">
            Sign in to suggest the skill chips for this chart.
          </Txt>
          <Button small label="Sign in" onPress={() => openPath(links.login())} />
        </>
      )}
      {maySubmit && !editing && latest?.status !== "pending" && (
        <Button
          variant="quiet"
          label="Suggest skill chips"
          icon="plus"
          {...invitations[latest?.status ?? ""]}
          busy={isPending}
          onPress={() => openEditor(true)}
        />
      )}
      {editing && status ? (
        <SkillEditor
          catalog={status.skill_catalog}
          startWith={latest?.skills ?? shownSkills}
          isSending={isPending}
          failure={failure}
          onSend={(slugs) => write(slugs, () => setEditing(false))}
          onCancel={() => openEditor(false)}
        />
      ) : (
        failure
      )}
    </>
  );
}
