using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Narrative;

public interface IDialogModalViewPresenter : IModalsViewPresenter
{
    /// <summary>Plays the dialog and closes the modal at its end.</summary>
    void SetupDialog(string dialogUid, Dialog dialog, DialogType dialogType, IReadOnlyDictionary<string, object>? specialParams);
}
