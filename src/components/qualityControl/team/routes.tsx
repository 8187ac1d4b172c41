import { coming } from '@/navigation/comingPages';
import { plain } from '@/navigation/headers';
import type { Routes } from '@/navigation/route';

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    JobTeamAccess: { jobUUID: string };
    AddTeamMember: { jobUUID: string };
  }
}

export const teamRoutes: Routes = {
  JobTeamAccess: { screen: coming('QualityControl'), options: plain('Team Access') },
  AddTeamMember: { screen: coming('QualityControl'), options: plain('Team Access') },
};
