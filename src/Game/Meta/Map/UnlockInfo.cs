namespace Tilewind.Meta.Map;

/// <summary>The stage that a level reached when it was unlocked.</summary>
public readonly record struct UnlockInfo(int Stage);
