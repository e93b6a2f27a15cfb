namespace Tilewind.Meta.Store;

/// <summary>One field of a prize wheel.</summary>
public sealed record Prize(GachaPrizeType Type, string Id, int Value);
