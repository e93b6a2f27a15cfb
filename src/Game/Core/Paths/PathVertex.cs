namespace Tilewind.Core.Paths;

/// <summary>A vertex on a path with the cost of the step to the next one.</summary>
public sealed record PathVertex<T>(T Value, long Cost);
