using Tilewind.App;
using Tilewind.Player;
using Tilewind.Player.Login;
using Tilewind.Player.Login.Desktop;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;

namespace Tilewind.DevTools.Journeys;

/// <summary>The steps of a <see cref="Journey"/> that use the settings and the account.</summary>
internal static class JourneyAccount
{
    extension(Journey journey)
    {
        public Profile Profile => journey.Resolve<IAccountManager>().Profile;

        /// <summary>Closes whatever pops up on the map, and opens the settings.</summary>
        public void OpenSettings()
        {
            journey.ClosePopups();
            journey.Tap("Menu/MenuButton");
            journey.WaitForModal(ModalsType.SettingsModal);
        }

        /// <summary>Goes from the map to the dialog in which a platform account is picked or made.</summary>
        public void OpenSignIn(AccountType platform)
        {
            journey.OpenSettings();
            journey.Tap("SaveProgressButton");
            journey.Tap($"{platform}/LoginButton");
            journey.WaitFor<LocalSignInDialog>();
        }

        /// <summary>Links a new platform account to the player, and returns to the map.</summary>
        public void SignIn(AccountType platform, string name)
        {
            journey.OpenSignIn(platform);
            journey.Type("LocalSignInDialog/NameField", name);
            journey.Tap("CreateButton");
            journey.Tap("SaveProgressModal/CloseButton");
            journey.Tap("SettingsModal/CloseButton");
        }

        /// <summary>Taps something that restarts the game, and waits for the first screen after the restart.</summary>
        public void TapAndRestart(string name)
        {
            AppController root = journey.Game.Root;
            journey.Tap(name);
            journey.WaitUntil(() => root.Destroyed, "the game restarts");
            journey.WaitForScreen(ScreenType.Map | ScreenType.Levels);
        }
    }
}
