/*
 * Lists the people who share one job, below a button that leads to the page for inviting another.
 * The members, the outcome of asking the service and the ways to reload or drop an entry come from
 * useTeamMembers; the page itself holds just the flag of the pull-to-refresh spinner. A row that
 * has ended someone's access calls forget, so the list shrinks without a new request. Until the
 * service has answered once, the footer shows the search status, if need be below members who are
 * already known from waiting invitations.
 */
import { type StaticScreenProps, useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { RefreshControl } from 'react-native';
import { SearchStatus } from '@/components/productViews/SearchStatus';
import type { RouteParams } from '@/navigation/RouteParams';
import { brantixColorDefs } from '@/theme/brantixColorDefs';
import { themeProvider } from '@/theme/themeManager';
import { QCSectionHeader } from '../kit/QCSectionHeader';
import { QCSectionListPage } from '../kit/QCSectionListPage';
import { WideIconButton } from '../kit/WideIconButton';
import { TeamMemberRow } from './TeamMemberRow';
import { useTeamMembers } from './useTeamMembers';

/** Whom the owner has invited to measure a job. */
export function JobTeamAccess({ route }: StaticScreenProps<RouteParams['JobTeamAccess']>) {
  const { jobUUID } = route.params;
  const navigation = useNavigation();
  const { members, outcome, load, forget } = useTeamMembers(jobUUID);
  // Apart from outcome, so that the polling in useTeamMembers, which runs the same load, does not
  // make the spinner appear.
  const [isRefreshing, setRefreshing] = useState(false);
  const refresh = async () => {
    setRefreshing(true);
    await load();
    // Reached after a failed request for the shares too: load catches that error and puts it into
    // outcome instead of throwing.
    setRefreshing(false);
  };
  return (
    <QCSectionListPage
      sections={members.length > 0 ? [{ title: 'Team Members', data: members }] : []}
      keyExtractor={({ member }) => member.email}
      refreshControl={
        <RefreshControl
          refreshing={isRefreshing}
          onRefresh={() => void refresh()}
          tintColor={themeProvider.colors.primary.content}
        />
      }
      ListHeaderComponent={
        <>
          <QCSectionHeader title="Add Team Member" />
          <WideIconButton
            glyph="users"
            iconTintColor={brantixColorDefs.green}
            title="Add Team Member"
            subTitle="Team members can execute job runs and clone this job."
            onPress={() => navigation.navigate('AddTeamMember', { jobUUID })}
          />
        </>
      }
      ListFooterComponent={
        outcome.state === 'found' ? undefined : (
          <SearchStatus outcome={outcome} onRetry={() => void refresh()} />
        )
      }
      renderItem={({ item, index, section }) => (
        <TeamMemberRow teamMember={item} index={index} section={section} onDelete={forget} />
      )}
    />
  );
}
