using System.Collections;
using System.Numerics;
using Engine.Clips;
using Tilewind.Core.Components;

namespace Tilewind.Meta.GameEvents.CompetitionScreens.Art;

/// <summary>Stretches a figure over a rectangle whenever it is enabled.</summary>
public sealed class SkeletonUIScaler : QzvComponent
{
    [Authored]
    internal SkeletonView? _skeleton;

    [Authored]
    internal UiRect? _targetSizeRect;

    /// <summary>Returns false while the figure or the target is missing, or the figure has no size yet.</summary>
    public bool Refresh()
    {
        if (_skeleton is not { Rig: not null, Rect.Size: { X: > 0, Y: > 0 } size } || _targetSizeRect is null)
            return false;

        Rect target = _targetSizeRect.BoundsIn(_skeleton.Transform.Parent!);
        _skeleton.Transform.LocalScale = new Vector3(target.Width / size.X, target.Height / size.Y, 1);
        return true;
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (_skeleton is not null && _targetSizeRect is not null && !Refresh())
            StartRoutine(RefreshWhenReady());
    }

    private IEnumerator RefreshWhenReady()
    {
        while (!Refresh())
            yield return null;
    }
}
