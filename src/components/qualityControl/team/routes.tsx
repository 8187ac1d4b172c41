/*
 * Joins the two team pages to the navigation: the declaration merges their parameters into
 * RouteParams, so each demands a jobUUID, and teamRoutes maps the same names to screens and
 * headers.
 */
import { plain } from '@/navigation/headers';
import type { Routes } from '@/navigation/route';
import { AddTeamMember } from './AddTeamMember';
import { JobTeamAccess } from './JobTeamAccess';

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    JobTeamAccess: { jobUUID: string };
    AddTeamMember: { jobUUID: string };
  }
}

export const teamRoutes: Routes = {
  JobTeamAccess: { screen: JobTeamAccess, options: plain('Team Access') },
  AddTeamMember: { screen: AddTeamMember, options: plain('Team Access') },
};
