import { AdminEmpty } from "@/kit/admin/AdminEmpty";

export const SkillSuggestionsAdminPanel = () => <AdminEmpty>Coming soon.</AdminEmpty>;
