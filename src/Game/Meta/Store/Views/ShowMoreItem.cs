using Tilewind.App.Contexts;
using Tilewind.Services.Notifiers;

namespace Tilewind.Meta.Store.Views;

/// <summary>The button that extends the store, with the badge of what waits there.</summary>
public sealed class ShowMoreItem : GenericStoreItemView
{
    [Authored]
    internal NotifierWidget _notifierWidget = null!;

    protected override void InitWithContextInternal(IContext context) =>
        _notifierWidget.Init(context.Resolve<GameNotificationManager>().GetNotifierByType(NotifierType.CoinsStore));
}
