using System.Numerics;
using Engine.Motion;
using Tilewind.Core.Components;

namespace Tilewind.Ui.Widgets.Behaviours;

/// <summary>Moves its object by a fixed world offset from the moment it is created, once or back and forth.</summary>
public sealed class MoveTweener : QzvComponent
{
    [Authored]
    internal float _duration = 1;

    [Authored]
    internal float _deltaX;

    [Authored]
    internal float _deltaY;

    [Authored]
    internal Ease _ease = Ease.InOutSine;

    [Authored]
    internal bool _loop;

    protected override void OnCreated()
    {
        Tween move = Transform.MoveTo(Transform.Position + new Vector3(_deltaX, _deltaY, 0), _duration).WithEase(_ease);
        if (_loop)
            move.Repeat(-1, LoopKind.BackAndForth);
    }
}
