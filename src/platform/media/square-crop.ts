/** A phone's picker has had the user crop the photo already. */
export const squared = async (uri: string, _quality: number): Promise<string> => uri;
