using Tilewind.App.Contexts;

namespace Tilewind.Ui.OverlayDialogs;

/// <summary>A small bubble that points at a part of the screen. Its callbacks are told the bubble and that part.</summary>
public interface IOverlayDialogController
{
    event Action<Transform, IOverlayDialogController>? Destroyed;

    /// <summary>Told true when the bubble is shown and false when it has gone.</summary>
    event Action<bool>? Shown;

    void Init(IContext context);

    void ShowOverlayDialog(OverlayDialogConfig config, Action<IOverlayDialogController, Transform?>? onHidden);

    /// <summary>Hides a bubble that is shown and shows one that isn't.</summary>
    void ToggleOverlayDialog(OverlayDialogConfig config, Action<IOverlayDialogController, Transform?>? onHidden);

    void HideRewardInfo(Action<IOverlayDialogController, Transform?>? onHidden, bool hideFast);
}
