/*
 * Shows one scene's snapshot in the given SnapshotMode and reports taps on its view button.
 */
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Episodes.Journal;

public interface IZazevovozizSnapshotModalViewPresenter : IModalsViewPresenter
{
    event Action? OnViewButtonClicked;

    void Setup(Sprite? snapshot, string title, string subTitleId, string infoId, SnapshotMode mode);
}
