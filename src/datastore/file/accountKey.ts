import { EnvironmentId } from '@/account/serviceEnvironments';
import { store } from '@/app/state/store';

/** By what an account's database is found. The staging services have accounts of their own. */
export function accountKey(email: string): string {
  const isStaging = store.getState().app.serviceURLs.name === EnvironmentId.Staging;
  return `${email}_app_content${isStaging ? '_staging' : ''}`;
}
