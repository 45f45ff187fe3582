/** There are no tabs on the phone. */
export const reloadWithOtherTabs = (_key: string) => {};
