using System.Numerics;
using Engine.Motion;
using Tilewind.Core.Components;

namespace Tilewind.Meta.Promotions.Questions;

/// <summary>Lifts a form while its field has the focus, so that a keyboard on the screen does not cover it.</summary>
public sealed class InputMover : QzvComponent
{
    [Authored]
    internal UiRect _root = null!;

    /// <summary>In seconds.</summary>
    [Authored]
    internal float _riseDuration = 0.2f;

    [Authored]
    internal Ease _riseEase = Ease.InOutSine;

    /// <summary>The panel's height without the focus.</summary>
    [Authored]
    internal float _riseStart;

    /// <summary>The panel's height with the focus.</summary>
    [Authored]
    internal float _riseEnd = 250;

    [Authored]
    internal UiInputField _inputField = null!;

    private Tween? _riseTweener;

    protected override void OnStarted()
    {
        _inputField.Focused.Add(_ => MoveTo(_riseEnd));
        _inputField.FocusLost.Add(_ => MoveTo(_riseStart));
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _riseTweener?.Stop();
    }

    private void MoveTo(float height)
    {
        _riseTweener?.Stop();
        if (SceneObject.ActiveInHierarchy)
            _riseTweener = _root.AnchoredMoveTo(new Vector2(0, height), _riseDuration).WithEase(_riseEase);
    }
}
