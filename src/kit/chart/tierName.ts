/** "VeryEasy", as the service calls it, is "Very easy" to players. */
export const tierName = (tier: string) =>
  tier.replace(/\B[A-Z]/g, (capital) => ` ${capital.toLowerCase()}`);
