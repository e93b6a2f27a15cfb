namespace Tilewind.DevTools.Testers;

/// <summary>A point at which a check may pause until the next frame.</summary>
internal readonly struct CheckStep;
