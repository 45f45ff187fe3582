import type { MaybeJson } from "@/api/records/tournaments";

function parse(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
}

/** The record in a field that may hold it as JSON text. */
export function parseConfig<T extends object>(value: MaybeJson<T> | undefined): T | undefined {
  const parsed = typeof value === "string" ? parse(value) : value;
  return typeof parsed === "object" && parsed ? (parsed as T) : undefined;
}
