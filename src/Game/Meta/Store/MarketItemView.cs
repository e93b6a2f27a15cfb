/*
 * Shows an icon and a count, on a background that can be tinted. OnCreated notes the background's
 * authored color, and ResetColor puts it back when MarketItemFactory spawns the view again.
 */
using System.Globalization;
using Tilewind.Core;
using Tilewind.Core.Pools;
using Tilewind.Ui.Widgets.Images;

namespace Tilewind.Meta.Store;

/// <summary>A picture of something to buy or to get, and how much of it.</summary>
public sealed class MarketItemView : StandardPoolItem
{
    [Authored]
    internal AsyncLoadableImage _icon = null!;

    [Authored]
    internal UiText _countText = null!;

    [Authored]
    internal UiImage? _colorisedBG;

    /// <summary>Takes the count at "{0}"; empty shows it alone.</summary>
    [Authored]
    internal string _countTextStringFormat = "";

    private Tint _originalColor;

    public void SetupCount(string countText)
    {
        // With the format "x{0}", a count of "5" becomes "x5". The count is already localized
        // text, so the invariant culture does not change it.
        string text = _countTextStringFormat.Length > 0
            ? string.Format(CultureInfo.InvariantCulture, _countTextStringFormat, countText)
            : countText;
        _countText.Text = Util.BreakLines(text);
    }

    public void SetupIcon(string iconName) => _icon.Show(iconName);

    public void SetupIcon(Sprite icon) => _icon.Show(icon);

    public void SetupColor(Tint color)
    {
        // The background is optional: without one, a tint is logged as an error, while ResetColor
        // passes over it silently.
        if (_colorisedBG.OrNull() is { } ground)
            ground.Color = color;
        else
            EngineLog.Error($"Missing _colorisedBG on MarketItemView prefab {SceneObject.Name}", this);
    }

    public void ResetColor() => _colorisedBG.OrNull()?.Color = _originalColor;

    protected override void OnCreated()
    {
        base.OnCreated();
        if (_colorisedBG.OrNull() is { } ground)
            _originalColor = ground.Color;
    }
}
