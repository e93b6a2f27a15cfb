/*
 * Connects the cards tab to the collection: its notifier, its lock and its modal. ShowModal takes
 * one of three ways, depending on whether the pictures are loaded, can be fetched now, or cannot
 * be fetched. The lock shown to the player and the test for being unlocked use the same identity.
 */
using Tilewind.App.Contexts;
using Tilewind.Core.Connectivity;
using Tilewind.Meta.Collection;
using Tilewind.Meta.Locks;
using Tilewind.Services.Notifiers;
using Tilewind.Ui.Loading;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Hud.BottomBar;

internal sealed class CollectionTab(IContext context) : BottomBarTab(context)
{
    private readonly ICollectionManager _collectionManager = context.Resolve<ICollectionManager>();
    private readonly ILockManager _lockManager = context.Resolve<ILockManager>();
    private readonly GenericModalFactory _genericModalFactory = context.Resolve<GenericModalFactory>();

    public override BottomBarController.ButtonType Type => BottomBarController.ButtonType.Collection;

    public override ModalsType Modal => ModalsType.CollectionMainModal;

    public override INotifierStatus Notifier => Notifications.GetNotifierByType(NotifierType.CollectionNotifier);

    public override bool IsUnlocked => !_lockManager.IsLocked(Lock.Uid, Lock.LockItemType);

    public override LockItemIdentity Lock => new("collection", LockItemType.Collection);

    public override void ReportTap() => ReportTap("collections");

    /// <summary>Opens the collection, after waiting for its pictures if they are still being downloaded.</summary>
    public override void ShowModal()
    {
        // Comes first, so a collection that is already loaded opens without a connection too.
        if (_collectionManager.IsResourcesLoaded)
        {
            _collectionManager.ShowCollectionsModal();
        }
        else if (ConnectivityStatusManager.ConnectivityReachable && _collectionManager.CollectionResourceProvider is { } loader)
        {
            var loading = ModalsBuilder.CreateModalView<AssetsLoadingModalController>(ModalsType.AssetsLoadingModal)!;
            // Passing ShowModal itself makes the callback test the state again, rather than assume
            // that the pictures have arrived.
            loading.Setup(loader, ShowModal);
            loading.ShowModal();
        }
        else
        {
            // Also reached with a connection when there is no resource provider to wait for.
            _genericModalFactory.ShowNoConnectionModal();
        }
    }

    public override void HideModal() => _collectionManager.HideCollectionModal();
}
