using Tilewind.Ui.Views;

namespace Tilewind.Ui.Modals;

/// <summary>A modal that waits to be shown.</summary>
public sealed class ModalsQueueEntry(IController modalController, ModalSetupParamsBase? setupParams)
{
    public IController ModalController { get; } = modalController;

    public ModalSetupParamsBase? SetupParams { get; } = setupParams;

    /// <summary>True while the modal's turn has come and its view is still loading.</summary>
    public bool IsComing { get; set; }
}
