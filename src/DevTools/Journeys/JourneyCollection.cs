using Tilewind.Meta.Collection;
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

        public void OpenCollection()
        {
            journey.ClosePopups();
            journey.Tap("CardsTab");
            journey.WaitForModal(ModalsType.CollectionMainModal);
        }
    }
}
