using System.Numerics;
using Engine.Motion;
using Tilewind.Core.Components;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Purchases.Views;

/// <summary>A panel that tells how a purchase ended, with one button that closes the modal.</summary>
public abstract class IapPurchaseResultView : QzvComponent
{
    private const double OpenSeconds = 0.35;

    [Authored]
    internal UiButton _button = null!;

    public void Setup(Action closeCallback) => _button.ReplaceOnClick(closeCallback);

    public void Show()
    {
        SceneObject.SetActive(true);
        Transform.LocalScale = new Vector3(0.8f);
        Transform.ScaleTo(1, OpenSeconds).WithEase(Ease.OutBack).Unscaled();
    }

    public void ForceHide() => SceneObject.SetActive(false);
}
