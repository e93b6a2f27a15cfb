/*
 * Builds the canvas of the modals and, inside it, a locker canvas with a clear touch catcher, a
 * dimmer and a place for the loading indicator. The manager is added last, because it receives the
 * finished objects.
 */
using Tilewind.Ui.Loading;
using Tilewind.Ui.Look;
using Tilewind.Ui.Views;

namespace Tilewind.Ui.Modals;

/// <summary>The canvas of the modals, and what locks the screen while one is loading.</summary>
[TemplatePiece("MainScene", order: 200)]
internal static class ModalsLayer
{
    public static void Build(UiBuilder ui, SceneObject scene)
    {
        SceneObject modals = ui.Canvas(scene, "ModalsManager", CanvasOrder.Modals);
        SceneObject locker = ui.Canvas(modals, "Locker", CanvasOrder.ModalsLocker);
        // Invisible, so that touches can be caught without dimming the screen.
        ui.Image(locker, "Touches", null).Color = Tint.Clear;
        UiImage scrim = ui.Dimmer(locker);
        scrim.SceneObject.Add<DelayedFadeIn>(fade => fade._graphic = scrim);
        SceneObject loading = ui.Object(locker, "Loading", size: new(200, 200));
        modals.Add<ModalsManager>(manager =>
        {
            manager._modalCanvas = modals.Get<UiCanvas>()!;
            manager._locker = locker;
            manager._lockerScrim = scrim.SceneObject;
            manager._lockerLoadingRoot = loading.Transform;
        });
    }
}
