/** The ground of what one reads and writes below the code, whatever the color around it. */
export const almostWhite = '#F7F7F7';
