/*
 * Shows one of two authored sprites as the bomb that comes out of the machine.
 */
using Tilewind.Core.Pools;

namespace Tilewind.Match3.Render.Effects.Simple;

/// <summary>A colour bomb comes out of a slot machine.</summary>
public sealed class SlotMachineDiscoBallEffect : ActivePoolItem
{
    [Authored]
    internal UiImage _discoBallImage = null!;

    [Authored]
    internal Sprite? _regularDiscoBallSprite;

    [Authored]
    internal Sprite? _superDiscoBallSprite;

    /// <summary>
    /// Call it for each use, since the image keeps the last choice.
    /// </summary>
    public void SetDiscoBallType(bool isSuperDiscoBall) =>
        _discoBallImage.Sprite = isSuperDiscoBall ? _superDiscoBallSprite : _regularDiscoBallSprite;
}
