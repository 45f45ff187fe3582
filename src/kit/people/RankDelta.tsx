import { Pill } from "@/ui/Pill";

/** By how many places somebody rose or fell. Nothing for those who stayed where they were. */
export function RankDelta({ delta }: { delta: number | null | undefined }) {
  if (!delta || !Number.isFinite(Math.abs(delta))) return null;
  const places = `${delta > 0 ? "▲" : "▼"} ${Math.abs(delta)}`;
  const label = `${delta > 0 ? "Up" : "Down"} ${Math.abs(delta)}`;
  return delta > 0 ? (
    <Pill label={label} color="emerald" fill="rgba(16,185,129,0.16)" border="rgba(16,185,129,0.45)">
      {places}
    </Pill>
  ) : (
    <Pill
      label={label}
      color="#fb7185"
      fill="rgba(248,113,113,0.16)"
      border="rgba(248,113,113,0.45)"
    >
      {places}
    </Pill>
  );
}
