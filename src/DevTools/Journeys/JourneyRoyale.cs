using Tilewind.Meta.Royale;
using Tilewind.Meta.Royale.Buttons;
using Tilewind.Meta.Royale.Pages;
using Tilewind.Ui.Modals;

namespace Tilewind.DevTools.Journeys;

/// <summary>The steps of a <see cref="Journey"/> through the royale.</summary>
internal static class JourneyRoyale
{
    /// <summary>The progress at which the royale opens.</summary>
    public const int LevelsForRoyale = 47;

    extension(Journey journey)
    {
        public IRoyaleEventManager Royales => journey.Resolve<IRoyaleEventManager>();

        public RoyaleEvent Royale => journey.Royales.GetAllEvents().Single();

        /// <summary>Taps the side button, which opens the intro or the main modal.</summary>
        public void TapRoyaleButton()
        {
            journey.ClosePopups();
            journey.Tap(journey.WaitFor<RoyaleEventHud>()._actionButton);
        }

        /// <summary>Joins a round by the side button. Ends on the map.</summary>
        public void JoinRoyale()
        {
            journey.TapRoyaleButton();
            journey.WaitFor<RoyaleEventIntroContent>();
            journey.Tap("ActionButton");
            journey.WaitForRoyaleRound();
            journey.ClosePopups();
        }

        /// <summary>Closes other modals until the main modal shows.</summary>
        public void WaitForRoyaleRound() => journey.DismissUntil(ModalsType.RoyaleEventMainModal);
    }
}
