using System.Globalization;
using Engine.Clips;
using Engine.Motion;
using Tilewind.Core.Components;
using Tilewind.Core.Routines;
using Tilewind.Match3.Model.Boards;

namespace Tilewind.Match3.Render.Renderers.Large;

/// <summary>Draws one item on a shelf.</summary>
public sealed class ShelfItemRenderer : QzvComponent
{
    private const int ShakeCount = 3;

    [Authored]
    internal SkeletonView? _shelfItem;

    [Authored]
    internal string _shakeAnimationName = "shake ";

    [Authored]
    internal string _idleAnimationName = "idle";

    /// <summary>Seconds until a broken item is gone.</summary>
    [Authored]
    internal float _destroyDelay = 0.1f;

    /// <summary>The skins of the items that can stand on a shelf.</summary>
    [Authored]
    internal string[] _skins = [];

    private Tween? _tweener;

    public void SetupItem()
    {
        _tweener?.Stop();
        _shelfItem?.SceneObject.SetActive(true);
        _shelfItem?.ClearClips();
        _shelfItem?.ShowAtRest();
        _shelfItem?.Play(_idleAnimationName, loops: true);
    }

    /// <summary>Picks the item by its cell, so that neighbouring cells differ.</summary>
    public void Choose(Coords coords)
    {
        if (_skins.Length > 0)
            _shelfItem?.SetSkin(_skins[Math.Abs(coords.X + (coords.Y * 2)) % _skins.Length]);
    }

    public void ShakeItem()
    {
        string number = ShowRandom.Between(1, ShakeCount + 1).ToString(CultureInfo.InvariantCulture);
        _shelfItem.PlayThenIdle(_shakeAnimationName + number, _idleAnimationName);
    }

    public void DisableShelfItem()
    {
        _tweener?.Stop();
        _tweener = Rx.Invoke(_destroyDelay, _ => _shelfItem.OrNull()?.SceneObject.SetActive(false));
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        _tweener?.Stop();
    }
}
