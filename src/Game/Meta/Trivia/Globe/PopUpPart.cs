using System.Numerics;
using Engine.Motion;
using Tilewind.Core.Components;

namespace Tilewind.Meta.Trivia.Globe;

/// <summary>A part of the globe's modal that springs up from its pivot, and shrinks back into it.</summary>
public sealed class PopUpPart : QzvComponent
{
    private const double ShowSeconds = 0.3;
    private const double HideSeconds = 0.15;

    private bool _isShown;

    /// <param name="onShown">Runs when the part has sprung up, unless it is hidden before.</param>
    public void Show(Action? onShown = null)
    {
        if (_isShown)
            return;

        _isShown = true;
        this.StopTweens();
        if (!SceneObject.ActiveSelf)
            Transform.LocalScale = Vector3.Zero;

        SceneObject.SetActive(true);
        Transform.ScaleTo(1, ShowSeconds).WithEase(Ease.OutBack).OwnedBy(this).WhenDone(onShown);
    }

    public void Hide()
    {
        if (!_isShown)
            return;

        _isShown = false;
        this.StopTweens();
        Transform.ScaleTo(0, HideSeconds).WithEase(Ease.InQuad).OwnedBy(this).WhenDone(HideAtOnce);
    }

    public void HideAtOnce()
    {
        _isShown = false;
        this.StopTweens();
        SceneObject.SetActive(false);
    }
}
