using System.Globalization;
using Tilewind.Core.Pools;

namespace Tilewind.Match3.Render.Effects.Simple;

/// <summary>Says over the board how many things of an event were collected.</summary>
public sealed class CollectEventTileAmountFleeting : ActivePoolItem
{
    [Authored]
    internal UiText _amountText = null!;

    [Authored]
    internal UiImage _sprite = null!;

    public void Setup(Sprite sprite, int amount)
    {
        _sprite.Sprite = sprite;
        _sprite.KeepsRatio = true;
        _amountText.Text = string.Format(CultureInfo.InvariantCulture, "+ {0}", amount);
    }

    /// <summary>Called by the clip when it ends.</summary>
    public void OnAnimationEnded() => SceneObject.Release();
}
