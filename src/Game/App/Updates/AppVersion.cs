using FBConfig;

namespace Tilewind.App.Updates;

/// <summary>The current and the required version of the program, from one configuration row.</summary>
/// <param name="Current">The latest one.</param>
/// <param name="Required">The oldest that may still be used.</param>
/// <param name="Config">The row.</param>
public sealed record AppVersion(Version? Current, Version? Required, GameUpdateConfig? Config);
