using Tilewind.Ui.Popups;

namespace Tilewind.Ui.OverlayDialogs;

/// <summary>The place of the overlay dialogs on the popup canvas, with the unseen button that closes them.</summary>
[TemplatePiece("MainScene", order: 310)]
internal static class OverlayDialogsLayer
{
    public static void Build(UiBuilder ui, SceneObject scene)
    {
        SceneObject layer = ui.Object(scene.GetInChildren<PopupManager>(includeInactive: true)!.SceneObject, "OverlayDialogs");
        UiImage cover = ui.Image(layer, "CloseDialogs", null);
        cover.Alpha = 0;
        layer.Add<OverlayDialogManager>(manager =>
        {
            manager._tapRelay = cover.SceneObject.Add<TapRelay>();
            manager._closeButton = cover.SceneObject.Add<UiButton>();
            manager._canvasGroup = cover.SceneObject.Add<UiGroup>(static group => group.BlocksPointer = false);
        });
    }
}
