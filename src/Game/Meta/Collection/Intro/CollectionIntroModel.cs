/*
 * Drives the intro pop-up that CollectionIntroConfig describes. Showing it logs the pop-up and
 * starts loading card art; hiding it logs the tap and hands control back to the collection
 * manager.
 */
using Tilewind.Services.Analytics;
using Tilewind.Services.Analytics.Events;
using Tilewind.Ui.Modals.Generic;

namespace Tilewind.Meta.Collection.Intro;

/// <summary>Introduces the collection. Closing it deals the first cards.</summary>
public sealed class CollectionIntroModel(ICollectionManager collectionManager, ICollectionResourceManager resources)
    : GenericInfoModel
{
    public override string ConfigName => CollectionIntroConfig.Name;

    public override string Name => nameof(CollectionIntroModel);

    public override void OnShow()
    {
        Log(DauInteractions.AutoPopups.Name, DauInteractions.AutoPopups.CollectionIntro);
        // Loading starts while the player reads, so that the art has a head start on the cards
        // dealt after closing.
        resources.PreWarm();
    }

    public override void OnHide()
    {
        Log(DauInteractions.TapOnAutoPopups.Name, DauInteractions.TapOnAutoPopups.CollectionIntroClicks);
        collectionManager.OnIntroModalClosed();
    }

    private static void Log(string category, string family) =>
        Analytics.LogEvent(new DauInteractionsEvent(category, family, DauInteractions.AutoPopups.Intro, 0));
}
