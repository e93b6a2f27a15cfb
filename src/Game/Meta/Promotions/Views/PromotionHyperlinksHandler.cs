using Tilewind.App.Contexts;

namespace Tilewind.Meta.Promotions.Views;

/// <summary>Opens the addresses behind the links of a text in a promotion.</summary>
public sealed class PromotionHyperlinksHandler : PromotionComponent, IClicked
{
    [Authored]
    internal bool _closeOnInteraction;

    [Authored]
    internal UiText _linkText = null!;

    /// <summary>A later entry replaces an earlier one with the same id.</summary>
    [Authored]
    internal (string HyperlinkId, string Url)[] _hyperlinks = [];

    private PromotionPages _pages = null!;

    public void OnClicked(PointerEvent e)
    {
        if (_linkText.LinkAt(e.PressPosition) is not { } id)
            return;

        if (!_hyperlinks.ToLastWins(static link => link).TryGetValue(id, out string? url))
        {
            EngineLog.Error("Couldn't find link id: " + id, _linkText.SceneObject);
            return;
        }

        if (_closeOnInteraction)
            TriggerCloseCallback();

        _pages.Open(url);
    }

    protected override void InitWithContextInternal(IContext context) => _pages = new PromotionPages(context);
}
