/** Many stand on a page: each says whose post or comment it is for, if they have a name. */
export const nameMenu = (author?: string) => (author ? `More options, ${author}` : 'More options');
