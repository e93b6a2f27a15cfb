using FBConfig;

namespace Tilewind.Meta.Collection;

/// <summary>A card of a pack. A duplicate has been paid in wild-card tokens instead.</summary>
public readonly record struct AwardedCard(CollectionCardsConfig Card, bool IsDuplicated);
