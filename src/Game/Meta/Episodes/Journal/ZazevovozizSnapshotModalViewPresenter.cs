/*
 * Displays a postcard's picture and texts as the controller passes them in, and reports taps on
 * the view button. The mode decides the layout: the default one shows the title and info, any
 * other shows the view button instead.
 */
using Tilewind.Ui.Localization;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Episodes.Journal;

public sealed class ZazevovozizSnapshotModalViewPresenter : ModalsViewPresenter, IZazevovozizSnapshotModalViewPresenter
{
    [Authored]
    internal UiImage _snapshotImage = null!;

    [Authored]
    internal UiText _title = null!;

    [Authored]
    internal LocalizedTextPro _subTitle = null!;

    [Authored]
    internal LocalizedTextPro _info = null!;

    [Authored]
    internal UiButton _viewButton = null!;

    public event Action? OnViewButtonClicked;

    public void Setup(Sprite? snapshot, string title, string subTitleId, string infoId, SnapshotMode mode)
    {
        // The subtitle is not switched here, so it is filled and left as it is in both layouts.
        bool isPostcard = mode == SnapshotMode.Default;
        _title.SceneObject.SetActive(isPostcard);
        _info.SceneObject.SetActive(isPostcard);
        _viewButton.SceneObject.SetActive(!isPostcard);
        (_snapshotImage.Sprite, _snapshotImage.Enabled) = (snapshot, snapshot is not null);
        // The texts are set in either mode, including those on objects that were just hidden.
        _title.Text = title;
        _subTitle.SetTextId(subTitleId);
        _info.SetTextId(infoId);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        // Bound once at creation. The event is read at the tap, so the controller can subscribe
        // and unsubscribe later.
        _viewButton.ReplaceOnClick(() => OnViewButtonClicked?.Invoke());
    }
}
