namespace Tilewind.Meta.PrizeWheel.Views;

/// <summary>The template that shows the prizes of one type.</summary>
[AuthoredRecord]
public sealed class PrizeTemplate
{
    [field: Authored]
    public GachaPrizeType Type { get; set; }

    [field: Authored]
    public SceneObject? Template { get; set; }
}
