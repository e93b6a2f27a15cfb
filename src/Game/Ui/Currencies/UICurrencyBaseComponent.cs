/*
 * Writes a sprite and an amount into two authored widgets. Integer amounts go through the virtual
 * SetValue, so a subclass can change the number there and keep the icon handling, while strings
 * are written as they come.
 */
using Tilewind.Core.Components;
using Tilewind.Core.Extensions;

namespace Tilewind.Ui.Currencies;

/// <summary>A currency or an item: its picture and how much of it.</summary>
public class UICurrencyBaseComponent : QzvComponent
{
    [Authored]
    internal UiImage _icon = null!;

    [Authored]
    internal UiText _number = null!;

    [Authored]
    internal bool _hideNumberIfSingle;

    public virtual void Setup(Sprite? icon, int value)
    {
        SetValue(value);
        ShowIcon(icon);
    }

    public virtual void Setup(Sprite? icon, string value)
    {
        Setup(value);
        ShowIcon(icon);
    }

    public void Setup(string value) => _number.Text = value;

    public void Setup(Sprite? icon)
    {
        HideValue();
        ShowIcon(icon);
    }

    public virtual void SetValue(int value)
    {
        _number.Text = value.ToCurrency();
        // With the flag on, 2 shows the number, while 1, 0 and negative values hide it.
        _number.Enabled = value > 1 || !_hideNumberIfSingle;
    }

    public void HideValue() => _number.Enabled = false;

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        // Lets go of the sprite, unless the image is already gone.
        if (_icon.OrNull() is { } icon)
            icon.Sprite = null;
    }

    private void ShowIcon(Sprite? icon)
    {
        _icon.Sprite = icon;
        _icon.Enabled = true;
    }
}
