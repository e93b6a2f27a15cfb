using Engine.Devices;
using Tilewind.App.Constants;
using Tilewind.App.Contexts;
using Tilewind.App.Platform;
using Tilewind.Ui.OverlayDialogs;

namespace Tilewind.Ui.Widgets.Settings;

/// <summary>Shows the player's user id and the version of the build. A tap copies the id to the clipboard.</summary>
public sealed class UserIdVersionWidget : ContextedUiBehaviour
{
    [Authored]
    internal UiText _yourUid = null!;

    [Authored]
    internal UiText _versionText = null!;

    [Authored]
    internal UiButton _userIdButton = null!;

    /// <summary>Where the note about the copy appears.</summary>
    [Authored]
    internal Transform _floatingTextTransform = null!;

    private IOverlayDialogManager? _overlayDialogManager;

    protected override void InitWithContextInternal(IContext context) =>
        _overlayDialogManager = context.Resolve<IOverlayDialogManager>();

    protected override void OnStarted()
    {
        _yourUid.Text = MultiDevice.GetUserId();
        _versionText.Text =
            $"v{CurrentBundleVersion.GetVersion()}({CurrentBundleVersion.GetBuildCode()})-{CurrentBundleVersion.GetCommitHash()}";
        _userIdButton.ReplaceOnClick(CopyUserId);
    }

    private void CopyUserId()
    {
        LazyInit();
        Clipboard.Text = _yourUid.Text;
        _overlayDialogManager?.ShowFloatingText(_floatingTextTransform, "COPIED_TO_BUFFER_ANNOUNCEMENT");
    }
}
