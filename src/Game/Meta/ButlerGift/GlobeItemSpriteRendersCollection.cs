namespace Tilewind.Meta.ButlerGift;

/// <summary>The globe of one step, in two layers with the boosters between them.</summary>
[AuthoredRecord]
public sealed class GlobeItemSpriteRendersCollection
{
    [field: Authored]
    public Drawable? TopPart { get; set; }

    [field: Authored]
    public Drawable? BottomPart { get; set; }

    public void SetGlobeAlpha(float alpha)
    {
        TopPart.OrNull()?.Alpha = alpha;
        BottomPart.OrNull()?.Alpha = alpha;
    }
}
