import type { Id } from "../address";

/** What only some users may do. Its key is the one in `feature_access`. */
export type FeatureDefinition = { key: string; label?: string | null };

export type FeatureHolder = {
  id: Id;
  username?: string | null;
  avatar?: string | null;
  email?: string | null;
};

export type FeaturesAnswer = { features?: FeatureDefinition[] };
export type FeatureHoldersAnswer = { users?: FeatureHolder[] };

/** False if the user had it before. */
export type GrantAnswer = { added?: boolean };
