import { AdminEmpty } from "@/kit/admin/AdminEmpty";

export const BookingsAdminPanel = () => <AdminEmpty>Coming soon.</AdminEmpty>;
