using System.Numerics;
using Engine.Motion;

namespace Tilewind.Ui.Look;

/// <summary>The lower part of a panel, which ends above it while none of the foot's parts shows.</summary>
/// <remarks>When a part appears, the panel grows downwards and the foot fades in. The upper edge stays where it is.</remarks>
public sealed class PanelFoot : Component
{
    private const double UnfoldSeconds = 0.25;

    [Authored]
    internal UiRect _panel = null!;

    [Authored]
    internal UiGroup _group = null!;

    [Authored]
    internal SceneObject[] _parts = [];

    /// <summary>How much lower the panel is without its foot.</summary>
    [Authored]
    internal float _height;

    /// <summary>The panel's size and place with its foot; null until it folds for the first time.</summary>
    private (Vector2 Size, Vector2 Place)? _full;

    private bool _isShown = true;

    protected override void OnLateFrame()
    {
        bool isNeeded = Array.Exists(_parts, static part => part.ActiveInHierarchy);
        if (isNeeded == _isShown)
            return;

        _isShown = isNeeded;
        this.StopTweens();
        if (isNeeded)
            Tweens.Value(1, 0, UnfoldSeconds, Fold, this).WithEase(Ease.OutCubic).Unscaled();
        else
            Fold(1);
    }

    private void Fold(float share)
    {
        (Vector2 size, Vector2 place) = _full ??= (_panel.SizeDelta, _panel.AnchoredPosition);
        float folded = share * _height;
        _panel.SizeDelta = size - new Vector2(0, folded);
        _panel.AnchoredPosition = place + new Vector2(0, folded / 2);
        _group.Alpha = 1 - share;
    }
}
