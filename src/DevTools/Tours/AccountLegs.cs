/*
 * Lists three legs of the tour and the walks behind them: through the settings, the help desk and
 * a start without a network. Each walk drives the Journey it is given by tapping controls by name,
 * so a step relies on the screen that the steps before it left open. Nothing is returned; what a
 * walk changes stays in the journey.
 */
using Tilewind.DevTools.Journeys;
using Tilewind.Player.Login;
using Tilewind.Ui.Modals;

namespace Tilewind.DevTools.Tours;

/// <summary>The settings, the help desk, links, and what a player sees without a network.</summary>
internal static class AccountLegs
{
    private const string WelcomeGift = "tilewind://gift?uid=welcome";

    /// <summary>
    /// The three legs share this one instance, so a change to it alters the start of them all.
    /// </summary>
    private static readonly JourneyStart s_start = new() { LevelsWon = 11 };

    public static IEnumerable<Leg> All =>
    [
        new("settings", s_start, GoThroughSettings),
        new("help", s_start, AskForHelp),
        new("offline", s_start, ClaimGiftOffline),
    ];

    private static void GoThroughSettings(Journey journey)
    {
        journey.FromMap("MenuButton", "ChangeNameButton", "EditButton");
        journey.Stage.Type("Al");
        journey.Follow("DoneButton");
        journey.Follow("ChangeNameModal/CloseButton", "LanguageButton");
        journey.KeepPicture("languages");
        journey.Follow("Languages/CloseButton", "DeleteAccountButton", "YesButton", "NoButton", "ResetAccountButton");
        journey.Restart();
        journey.SignIn(AccountType.Google, "Robin");
        journey.FromMap("MenuButton", "SaveProgressButton", "LogoutButton");
        journey.TapAndRestart("OkButton");
        journey.WinLevels();
        // Signs in again after the logout and picks the account that was used under this name
        // before.
        journey.OpenSignIn(AccountType.Google);
        journey.Follow("Robin");
    }

    private static void AskForHelp(Journey journey)
    {
        journey.OpenHelp();
        journey.Follow("Articles/Lives", "Article/BackButton");
        journey.WriteToHelpDesk("Where do my stars go?");
        journey.WaitFor("HELP_REPLY");
    }

    private static void ClaimGiftOffline(Journey journey)
    {
        journey.GoOffline();
        journey.OpenHelp();
        journey.WaitForModal(ModalsType.NoConnectionModal);
        journey.Quit();
        // The link is opened while the network is still off, so the start ends at the validation
        // modal. The gift is claimed only after quitting, going online and starting again.
        journey.StartWithLink(WelcomeGift);
        journey.WaitForModal(ModalsType.DeepLinkValidation);
        journey.Run(30);
        journey.Quit();
        journey.GoOnline();
        journey.Start();
        journey.ClaimGift();
    }
}
