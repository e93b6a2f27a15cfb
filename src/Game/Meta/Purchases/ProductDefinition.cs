using Tilewind.Formats.Tables.Values;

namespace Tilewind.Meta.Purchases;

/// <summary>What identifies a <see cref="Product"/> in the game and in the store.</summary>
public sealed record ProductDefinition(string Id, string StoreSpecificId, IapProductType Type, bool Enabled = true);
