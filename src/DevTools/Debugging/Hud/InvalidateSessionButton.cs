using System.Numerics;
using Tilewind.App.Contexts;
using Tilewind.Backend.BrainCloud;
using Tilewind.DevTools.Debugging.Kit;
using Tilewind.Meta.Purchases.Views;

namespace Tilewind.DevTools.Debugging.Hud;

/// <summary>A button on the purchase modal that ends the backend session, to try a purchase that loses it.</summary>
internal static class InvalidateSessionButton
{
    private const string Text = "Invalidate Session";

    public static void Attach(IapPurchaseViewPresenter view, IContext context)
    {
        view.Transform.Find(Text)?.SceneObject.DestroyNow();
        UiButton button = null!;
        button = DebugLayout.Handle(view.SceneObject, Text, new Vector2(0.5f, 0), new Vector2(0, 320), Invalidate, width: 380);

        void Invalidate()
        {
            button.Caption.Text = "Invalidating...";
            button.SetUsable(false);
            context.Resolve<BrainCloudManager>().InvalidateSession();
        }
    }
}
