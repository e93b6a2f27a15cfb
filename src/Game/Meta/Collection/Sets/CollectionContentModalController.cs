/*
 * Links the set modal with the collection manager. SetupData keeps the view model and passes it on
 * when the view is ready. While the modal is shown, card presses go to the manager, and its change
 * events refresh the model and the view.
 */
using Tilewind.App.Contexts;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Collection.Sets;

/// <summary>Shows one set, and marks each card that the player opens as seen.</summary>
public sealed class CollectionContentModalController : BaseModalsController<ICollectionContentModalViewPresenter>
{
    private ICollectionManager _collectionManager = null!;
    private CollectionContentViewModel? _viewModel;

    public void SetupData(CollectionContentViewModel viewModel)
    {
        _viewModel = viewModel;
        DoWhenReady(() => View!.SetupData(viewModel));
    }

    public override void DisposeContext()
    {
        base.DisposeContext();
        Unsubscribe();
    }

    protected override void OnInitializeByContext(IContext context)
    {
        base.OnInitializeByContext(context);
        _collectionManager = context.Resolve<ICollectionManager>();
    }

    protected override void OnShow()
    {
        base.OnShow();
        // Unsubscribing first keeps a repeated show from handling each event twice.
        Unsubscribe();
        View!.OnCardPressed += OnCardPressed;
        _collectionManager.CollectionSetChanged += OnSetChanged;
    }

    protected override void OnHide()
    {
        base.OnHide();
        Unsubscribe();
        _viewModel = null;
    }

    private void Unsubscribe()
    {
        View?.OnCardPressed -= OnCardPressed;
        _collectionManager.CollectionSetChanged -= OnSetChanged;
    }

    /// <summary>
    /// The view reports presses on uncollected cards too, so the uid may be of a card the player
    /// doesn't own.
    /// </summary>
    private void OnCardPressed(string cardUid) => _collectionManager.MarkCardAsSeen(_viewModel!.SetUid, cardUid);

    private void OnSetChanged(string setUid)
    {
        // Changes of other sets are ignored, and so is any change after hiding, when the model is
        // null.
        if (_viewModel?.SetUid != setUid)
            return;

        _viewModel.Update(_collectionManager);
        View!.SetupData(_viewModel);
    }
}
