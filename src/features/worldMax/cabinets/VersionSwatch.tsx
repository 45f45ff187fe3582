type VersionSwatchProps = {
  year?: number | string | null;
  code?: string | null;
  /** Small, with the code in place of the year. */
  compact?: boolean;
};

export const VersionSwatch = (_: VersionSwatchProps) => null;
