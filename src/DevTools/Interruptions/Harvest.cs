using Tilewind.Backend.BrainCloud;
using Tilewind.DevTools.Journeys;
using Tilewind.Meta.Hud;
using Tilewind.Meta.Social;
using Tilewind.Player;
using Tilewind.Ui.Screens;
using Tilewind.Ui.Views;

namespace Tilewind.DevTools.Interruptions;

/// <summary>Takes whatever the game has ready for the player, and buys nothing.</summary>
internal static class Harvest
{
    private const double SignInSeconds = 10;

    /// <summary>A modal that offers as much as that wants to be paid.</summary>
    private const int MostClaimsInModal = 8;

    private static readonly string[] s_claims = ["ClaimButton", "Claim", "CollectButton", "Collect", "StopButton"];

    extension(Journey journey)
    {
        /// <summary>Goes through what pops up and behind each side button, and ends on a free map.</summary>
        public void TakeWhatIsDue()
        {
            var backend = journey.Resolve<BrainCloudManager>();
            for (double waited = 0; waited < SignInSeconds && !backend.IsAuthenticated; waited += 0.5)
                journey.Run(0.5);

            // The game asks for the lives from teammates once a minute.
            ((SocialManager)journey.Resolve<ISocialManager>()).Gifts.RefreshGifts();
            journey.TakePopups();
            journey.TakeServerCopy();
            foreach (GenericHudComponent button in Sight.FindAll<GenericHudComponent>().ToList())
            {
                if (!button.IsAlive() || !Sight.CanBeTapped((UiRect)button._actionButton.Transform))
                    continue;

                journey.Stage.Tap(button._actionButton);
                journey.Run(1.5);
                journey.TakePopups();
                if (!journey.IsOn(ScreenType.SideMapScreen))
                    continue;

                journey.Press(Key.Escape);
                journey.Run(2);
                journey.TakePopups();
            }
        }

        /// <summary>A game that the server has sent waits for the next change of the screen.</summary>
        private void TakeServerCopy()
        {
            if (!journey.Resolve<IAccountManager>().RemoteProgressSelected)
                return;

            journey.Resolve<IScreensBuilder>().ReloadScreen(onReloadComplete: null);
            journey.Run(1);
            journey.WaitForScreen(ScreenType.Map);
            journey.TakePopups();
        }

        private void TakePopups()
        {
            double calm = 0;
            var claims = new Dictionary<IController, int>();
            for (int i = 0; i < 400 && calm < 1.5; i++)
            {
                journey.Run(0.25);
                if (journey.IsOn(ScreenType.Map) && UiPointer.Enabled && journey.Game.IsFlowOver
                    && !journey.Modals.IsShowingAModal(includingQueue: true))
                {
                    calm += 0.25;
                    continue;
                }

                calm = 0;
                UiControl? claim = Sight.Controls().FirstOrDefault(static control => s_claims.Contains(control.Name));
                if (claim is not null && journey.Modals.CurrentActiveModal is { } modal
                    && claims.GetValueOrDefault(modal) < MostClaimsInModal)
                {
                    claims[modal] = claims.GetValueOrDefault(modal) + 1;
                    journey.Stage.Tap(claim);
                }
                else
                {
                    JourneyLevels.Dismiss(journey, prefersPrimary: false);
                }
            }
        }
    }
}
