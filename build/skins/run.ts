/** Runs a theme script as it is, without a bundler: for tests. */
export async function runTheme(code: string): Promise<void> {
  const imports = /^import \{ .* \} from "(.*)";$/gm;
  const modules = await Promise.all([...code.matchAll(imports)].map(([, path]) => import(/* @vite-ignore */ path)));
  const scope = Object.assign({}, ...modules) as Record<string, unknown>;
  new Function(...Object.keys(scope), code.replace(imports, ''))(...Object.values(scope));
}
