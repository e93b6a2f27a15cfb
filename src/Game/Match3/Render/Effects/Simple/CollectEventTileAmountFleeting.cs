using System.Globalization;
using Tilewind.Core.Pools;

namespace Tilewind.Match3.Render.Effects.Simple;

/// <summary>Shows the number of collected event items above the board.</summary>
public sealed class CollectEventTileAmountFleeting : ActivePoolItem
{
    [Authored]
    internal UiText _amountText = null!;

    [Authored]
    internal UiImage _sprite = null!;

    /// <summary>The template's ink, while <see cref="SetMaterial"/> has replaced it.</summary>
    private TextInk? _defaultMaterial;

    public override void OnRelease()
    {
        base.OnRelease();
        if (_defaultMaterial is not null)
            (_amountText.Ink, _defaultMaterial) = (_defaultMaterial, null);
    }

    /// <summary>Changes the outline of the amount until the label returns to its pool.</summary>
    public void SetMaterial(TextInk material)
    {
        _defaultMaterial ??= _amountText.Ink;
        _amountText.Ink = material;
    }

    public void Setup(Sprite sprite, int amount)
    {
        _sprite.Sprite = sprite;
        _sprite.KeepsRatio = true;
        _amountText.Text = string.Format(CultureInfo.InvariantCulture, "+ {0}", amount);
    }

    /// <summary>Called by the clip when it ends.</summary>
    public void OnAnimationEnded() => SceneObject.Release();
}
