/*
 * Turns the service's JSON into a typed manifest and sets it against the running build. Only the
 * build number and the package's address are required; other fields that are missing or of the
 * wrong type are left undefined or get a plain default.
 */
import { readNumber, readWhole } from "@/lib/numbers";

export type AppVersion = { version: string; versionCode: number };

/** Describes the newest package. */
export type UpdateManifest = AppVersion & {
  apkUrl: string;
  size?: number;
  sha256?: string;
  releasedAt?: string;
  notes?: string;
  /** The user can't postpone it. */
  mandatory: boolean;
};

export type UpdateAvailability = {
  current: AppVersion;
  latest: UpdateManifest;
  hasUpdate: boolean;
};

export const readVersion = (version: string | null, build: string | null): AppVersion => ({
  version: version || "0.0.0",
  versionCode: readWhole(build),
});

const textOf = (value: unknown) => (typeof value === "string" ? value : undefined);

export function readManifest(body: unknown): UpdateManifest {
  // `Object(null)` is an empty object, so an answer of `null` ends in the error below and not in a
  // TypeError.
  const fields: Record<string, unknown> = Object(body);
  // Text is accepted as well: "42" counts as 42.
  const versionCode = readNumber(fields.versionCode);
  const apkUrl = textOf(fields.apkUrl);
  if (versionCode <= 0 || !apkUrl) throw new Error("Manifest is missing versionCode or apkUrl");
  return {
    version: String(fields.version ?? ""),
    versionCode,
    apkUrl,
    size: typeof fields.size === "number" ? fields.size : undefined,
    sha256: textOf(fields.sha256),
    releasedAt: textOf(fields.releasedAt),
    notes: textOf(fields.notes),
    mandatory: !!fields.mandatory,
  };
}

/** Compares build numbers, since version names have no reliable order. */
export const compareVersions = (
  current: AppVersion,
  latest: UpdateManifest,
): UpdateAvailability => ({
  current,
  latest,
  hasUpdate: latest.versionCode > current.versionCode,
});
