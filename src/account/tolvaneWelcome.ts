import { isPelmont } from '@/theme/identity';
import { accountEnvironment } from './environment';

/** The welcome pages greet every new user of the phone. */
export async function resetTolvaneWelcomeIfPelmont(): Promise<void> {
  if (!isPelmont()) return;
  await accountEnvironment()
    .resetTolvaneWelcomeSeen()
    .catch(() => {});
}
