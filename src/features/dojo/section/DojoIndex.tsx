/*
 * Renders nothing of its own and redirects to the check-in page.
 */
import { Redirect } from "expo-router";
import { links } from "@/shell/links";

export const DojoIndex = () => <Redirect href={links.checkIn() as "/dojo/check-in"} />;
