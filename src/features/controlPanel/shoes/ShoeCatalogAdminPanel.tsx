import { AdminEmpty } from "@/kit/admin/AdminEmpty";

export const ShoeCatalogAdminPanel = () => <AdminEmpty>Coming soon.</AdminEmpty>;
