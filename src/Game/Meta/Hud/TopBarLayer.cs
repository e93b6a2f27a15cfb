using Tilewind.Ui.Look;
using Tilewind.Ui.Views;

namespace Tilewind.Meta.Hud;

/// <summary>The counters that show above modals.</summary>
[TemplatePiece("MainScene", order: 210)]
internal static class TopBarLayer
{
    public static void Build(UiBuilder ui, SceneObject scene)
    {
        SceneObject canvas = ui.Canvas(scene, "TopBar", CanvasOrder.TopBar);
        UiText number = ui.Capsule(canvas, "Coins", "coin", width: 300, at: new(0, 562), hasPlus: true);
        SceneObject coins = number.Transform.Parent!.SceneObject;
        coins.SetActive(false);
        WalletTopBarWidget widget = canvas.Add<WalletTopBarWidget>(added => (added._bodyHolder, added._currencyNumber) = (coins, number));
        coins.Transform.Find("Plus")!.SceneObject.Get<UiButton>()!.Calling(widget, static owner => owner.OpenStore());
    }
}
