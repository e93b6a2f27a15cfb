namespace Tilewind.Meta.Promotions.Banners;

/// <summary>One page of a banner carousel.</summary>
/// <param name="clickAction">Runs when the view forwards a tap.</param>
/// <param name="prefab">Has a <see cref="BannerView"/> on its root.</param>
/// <param name="promotion">Null for the built-in banners.</param>
public sealed class Banner(Action? clickAction, SceneObject prefab, Promotion? promotion)
{
    public Action? ClickAction { get; } = clickAction;

    public SceneObject Prefab { get; } = prefab;

    public Promotion? Promotion { get; } = promotion;

    public int SortOrder => Prefab.Get<BannerView>()!.SortOrder;
}
