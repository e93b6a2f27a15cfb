namespace Tilewind.Meta.Purchases.Treasures;

/// <summary>The two stretched pictures of a treasure's card at one position.</summary>
public sealed record ColorSet(Sprite? BorderSprite, Sprite? InnerBackgroundSprite);
