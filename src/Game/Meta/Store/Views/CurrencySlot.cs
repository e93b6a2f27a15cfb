using Tilewind.Core.Components;

namespace Tilewind.Meta.Store.Views;

/// <summary>One item of a pack: its icon and its amount.</summary>
public sealed class CurrencySlot : QzvComponent
{
    [Authored]
    internal UiImage _icon = null!;

    [Authored]
    internal UiText _number = null!;

    public void Setup(Sprite? icon, string numberText) => (_icon.Sprite, _number.Text) = (icon, numberText);

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        _icon.OrNull()?.Sprite = null;
    }
}
