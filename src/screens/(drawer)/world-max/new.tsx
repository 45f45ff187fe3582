export { WorldMaxWizard as default } from "@/features/worldMax/wizard/WorldMaxWizard";
