using Engine.Devices;
using Tilewind.Meta.Wallet;
using Tilewind.Player.Views.Settings;
using Tilewind.Ui.Modals;

namespace Tilewind.DevTools.Journeys;

/// <summary>The steps of a <see cref="Journey"/> that open links and use the help desk.</summary>
internal static class JourneyLinks
{
    extension(Journey journey)
    {
        /// <summary>Starts the game, after it has ended, with a link on its command line.</summary>
        public void StartWithLink(string link) => journey.Start(() => AppEvents.LaunchLink = link);

        /// <summary>Opens a link in the running game, as a second start of the program does.</summary>
        public void OpenLink(string link)
        {
            AppEvents.OpenLink(link);
            journey.Run(0.1);
        }

        /// <summary>Claims the gift that shows or is about to, closes its reward modal, and waits for the flights.</summary>
        public void ClaimGift()
        {
            journey.WaitForModal(ModalsType.ClaimGift);
            journey.Tap("ClaimGiftModal/ClaimButton");
            journey.WaitForModal(ModalsType.CurrenciesRewardModal);
            journey.ClosePopups();
            journey.WaitUntil(static () => !Sight.Find<UIWalletManager>()!.IsVisualizing, "the gift has landed");
        }

        /// <summary>Goes from the map to what the help button of the settings opens.</summary>
        public void OpenHelp()
        {
            journey.OpenSettings();
            journey.Tap(Sight.Find<SocialLoginViewPresenter>()!._helpButton);
        }

        /// <summary>Goes from the help centre to the conversation, and sends a message.</summary>
        public void WriteToHelpDesk(string text)
        {
            journey.Tap("HelpCenterModal/WriteButton");
            journey.Type("MessageField", text);
            journey.Tap("HelpConversationModal/SendButton");
            journey.WaitFor("Messages/Bubble");
        }
    }
}
