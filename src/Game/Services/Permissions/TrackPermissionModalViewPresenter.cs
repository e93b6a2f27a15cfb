using Tilewind.Ui.Modals;
using Tilewind.Ui.Widgets;

namespace Tilewind.Services.Permissions;

/// <summary>Explains the system's question about tracking. Its only button is its close button.</summary>
public sealed class TrackPermissionModalViewPresenter : ModalsViewPresenter, ITrackPermissionModalViewPresenter
{
    protected override void OnCreated()
    {
        base.OnCreated();
        CloseButton!.ReplaceOnClick(TriggerOnCloseClicked);
    }
}
