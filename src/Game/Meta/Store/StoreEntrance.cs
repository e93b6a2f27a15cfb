using Tilewind.Ui.Modals;
using Tilewind.Ui.Modals.Messages;

namespace Tilewind.Meta.Store;

/// <summary>The way to the store, which is still being built: a modal says so.</summary>
public static class StoreEntrance
{
    /// <param name="modalsBuilder">Makes the modal.</param>
    /// <param name="onClose">Runs once when the player comes back.</param>
    public static void OpenStore(this IModalsBuilder modalsBuilder, Action? onClose)
    {
        var modal = modalsBuilder.CreateModalView<ComingSoonModalController>(ModalsType.ComingSoon)!;

        void Leave()
        {
            modal.OnClose -= Leave;
            onClose?.Invoke();
        }

        modal.OnClose += Leave;
        modal.ShowModal();
    }
}
