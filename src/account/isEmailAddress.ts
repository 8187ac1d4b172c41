const localPart = /^[\w!#$%&'*+=?^{|}~-][\w!#$%&'*+=?^`{|}~-]*(\.[\w!#$%&'*+=?^`{|}~-]+)*$/;
const label = /^[a-z\d][a-z\d-]{0,62}$/i;
const topLevelLabel = /^[a-z](?!.*--)[a-z\d-]{0,61}[a-z\d]$/i;

/** Whether a new account can have this address. Stricter than the mail standard: no slashes, quotes, comments or lone hosts. */
export function isEmailAddress(text: string): boolean {
  if (text.length > 254) return false;
  const [local, domain, ...more] = text.split('@');
  if (!domain || more.length > 0) return false;
  const labels = domain.split('.');
  return (
    local.length <= 64 &&
    localPart.test(local) &&
    labels.length > 1 &&
    labels.every((part) => label.test(part)) &&
    topLevelLabel.test(labels[labels.length - 1])
  );
}
