import { replaceEqualDeep } from "@tanstack/react-query";

/** Whether two pieces of plain data hold the same. */
export const isSame = (a: unknown, b: unknown) => replaceEqualDeep(a, b) === a;
