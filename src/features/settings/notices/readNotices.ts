export type Notice = {
  /** The licence by its SPDX identifier. */
  licenses: string;
  repository: string;
  licenseUrl: string;
  parents: string;
};

/** The rows of the table, whose keys are a package's name and version. A name may begin with "@" too. */
export const readNotices = (table: Record<string, Notice>) =>
  Object.entries(table).map(([key, notice]) => {
    const end = key.lastIndexOf('@');
    return { key, name: key.slice(0, end), version: key.slice(end + 1), ...notice };
  });
