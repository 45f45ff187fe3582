import { AdminEmpty } from "@/kit/admin/AdminEmpty";

export const ContentAdminPanel = (_: { kind: "notices" | "changelog" }) => (
  <AdminEmpty>Coming soon.</AdminEmpty>
);
