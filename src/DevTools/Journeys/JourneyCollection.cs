using Tilewind.Meta.Collection;
using Tilewind.Meta.Wallet;
using Tilewind.Ui.Modals;

namespace Tilewind.DevTools.Journeys;

/// <summary>The steps of a <see cref="Journey"/> through the card collection.</summary>
internal static class JourneyCollection
{
    extension(Journey journey)
    {
        public ICollectionManager Collection => journey.Resolve<ICollectionManager>();

        public int OwnedCards => journey.Player.CollectionCards.Values.Sum(static cards => cards?.Count ?? 0);

        /// <summary>Notes the intro and the first visit as done.</summary>
        public void SkipCollectionIntro()
        {
            journey.Player.UpdateLastInteractionTimestamp(CollectionManager.CollectionIntroInteraction, 1);
            journey.Player.UpdateLastInteractionTimestamp(nameof(ModalsType.CollectionMainModal), 1);
        }

        /// <summary>Books packs, tokens or other currencies without showing them.</summary>
        public void Earn(Dictionary<string, int> amounts) =>
            journey.Resolve<IWalletManager>().TransactionController.MakeTransaction(
                new Transaction().AddTag(TransactionTag.Collection).SetAnalyticsData("test", "test", "test").Earn(amounts));

        public void OpenCollection()
        {
            journey.ClosePopups();
            journey.Tap("CardsTab");
            journey.WaitForModal(ModalsType.CollectionMainModal);
        }
    }
}
