using FBConfig;

namespace Tilewind.App.Updates;

/// <summary>Which versions of the program there are and may be used, as one row of the configuration says.</summary>
/// <param name="Current">The latest one.</param>
/// <param name="Required">The oldest that may still be used.</param>
/// <param name="Config">The row.</param>
public sealed record AppVersion(Version? Current, Version? Required, GameUpdateConfig? Config);
