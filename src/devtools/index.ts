/**
 * An empty export marks it as a module; importers get nothing.
 */
export {};
