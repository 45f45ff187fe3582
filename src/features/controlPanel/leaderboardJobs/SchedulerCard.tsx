/*
 * Draws one scheduler as a small card with its state, its daily time and its next run. All of it
 * comes from the status passed in, so the card changes when the owner's query does.
 */
import { StyleSheet } from "react-native";
import type { RankingSchedulerStatus } from "@/api/records/adminRankings";
import { formatAdminDate } from "@/kit/admin/formatAdminDate";
import { Card } from "@/ui/Card";
import { Pill } from "@/ui/Pill";
import { Txt } from "@/ui/Txt";
import { formatSchedule } from "./formats";

type SchedulerCardProps = { title: string; status: RankingSchedulerStatus };

/** When an import runs by itself, and whether it does now. */
export function SchedulerCard({ title, status }: SchedulerCardProps) {
  const { enabled, running, next_run_at } = status;
  // Disabled is tested first: a job that runs while its schedule is off reads "DISABLED", though
  // the pill still takes the running colour.
  const state = !enabled ? "Disabled" : running ? "Running" : "Enabled";
  return (
    <Card
      small
      title={title}
      right={<Pill color={running ? "accent" : "textMuted"}>{state.toUpperCase()}</Pill>}
      style={styles.card}
    >
      <Txt kind="title" color="accent" tabular>
        {formatSchedule(status)}
      </Txt>
      <Txt kind="small" color="textMuted">
        Next: {formatAdminDate(next_run_at)}
      </Txt>
    </Card>
  );
}

/**
 * Cards share the row's spare width from 240 up, and wrap where two do not fit.
 */
const styles = StyleSheet.create({ card: { flexGrow: 1, flexBasis: 240 } });
