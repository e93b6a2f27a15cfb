using Tilewind.Core.Components;

namespace Tilewind.Meta.GameEvents.CompetitionScreens.Standings;

/// <summary>Makes the links in a rich text tappable.</summary>
public sealed class HyperLinksHandler : QzvComponent, IClicked
{
    [Authored]
    internal UiText _richText = null!;

    private Action? _anyLinkCallback;

    /// <summary>Raised with the id of the tapped link.</summary>
    public event Action<string>? LinkClicked;

    public void Setup(Action? anyLinkCallback) => _anyLinkCallback = anyLinkCallback;

    public void OnClicked(PointerEvent e)
    {
        if (_richText.LinkAt(e.PressPosition) is not { } link)
            return;

        LinkClicked?.Invoke(link);
        _anyLinkCallback?.Invoke();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        LinkClicked = null;
    }
}
