namespace Tilewind.Core.Numbers;

/// <summary>A range of numbers; nothing puts its ends in order.</summary>
public readonly record struct Interval(float Min, float Max);
