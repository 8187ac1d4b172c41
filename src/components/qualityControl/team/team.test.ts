/*
 * Checks that the invitation mail escapes a job's name and still carries links that the app can
 * read, and that merging leaves one entry for each address.
 */
import { readAppLink } from '@/navigation/appLink';
import { Email } from './Email';
import { mergeTeamMembers } from './mergeTeamMembers';

it('invites by a link to the job, whatever the names hold', () => {
  // Both + and & have a meaning of their own in a query, so the address comes back whole only if
  // the link encodes it.
  const invitee = 'inspector+qc&a@example.com';
  const html = Email('owner@example.com', invitee, { name: 'A & <B>', uuid: 'job-1' });
  expect(html).toContain('has shared A &amp; &lt;B&gt;, a Quality Control Job');
  const links = [...html.matchAll(/href="(https:[^"]*)"/g)].map(([, link]) => link.replaceAll('&amp;', '&'));
  const job = { kind: 'job', id: 'job-1', invitee };
  expect(links.map(readAppLink)).toEqual([job, job]);
});

it('lists each person once, as the service knows them', () => {
  const share = (email: string) => ({ uuid: 'job', member: { email, role: 'member', status: 'accepted' } });
  const invitation = (email: string) =>
    ({ jobUUID: 'job', email, role: 'member', status: 'pending' }) as const;
  const members = mergeTeamMembers(
    [share('Carl@x.y'), share('ann@x.y')],
    [invitation('carl@x.y'), invitation('bea@x.y'), invitation('bea@x.y')],
  );
  expect(members.map(({ member }) => `${member.email} ${member.status}`)).toEqual([
    'ann@x.y accepted',
    'bea@x.y pending',
    'Carl@x.y accepted',
  ]);
});
