using System.Numerics;
using Engine.Particles;
using Tilewind.Core.Components;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Collection.WildCards;

/// <summary>
/// The main modal's wild-card button. While one of its modals is open, it is lifted in front of that and shines.
/// </summary>
public sealed class WildCardButtonWidget : QzvComponent
{
    [Authored]
    internal ParticleEffect _shineEffect = null!;

    [Authored]
    internal UiCanvas _canvas = null!;

    [Authored]
    internal UiButton _wildCardButton = null!;

    private (Transform Parent, int Index, Vector3 Position)? _home;

    /// <summary>Draws the button in front of the modal layer.</summary>
    public void ActivateCanvas() => _canvas.OverridesOrder = true;

    public void PutOnHUD(Transform parent)
    {
        _home ??= (Transform.Parent!, Transform.SiblingIndex, Transform.LocalPosition);
        Transform.SetParent(parent);
        _shineEffect.Restart();
        _wildCardButton.Face!.CatchesPointer = false;
    }

    public void PutBack()
    {
        _shineEffect.Dismiss();
        _canvas.OverridesOrder = false;
        _wildCardButton.Face!.CatchesPointer = true;
        if (_home is not var (parent, index, position))
            return;

        Transform.SetParent(parent);
        (Transform.SiblingIndex, Transform.LocalPosition, Transform.LocalScale) = (index, position, Vector3.One);
        _home = null;
    }

    public void ReplaceOnClick(Action action) => _wildCardButton.ReplaceOnClick(action);
}
