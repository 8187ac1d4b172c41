/** `isNQ`: readings show their "95" values as the Norvette edition calibrated them. Set once at start. */
export const readingConfig = { isNQ: false };
